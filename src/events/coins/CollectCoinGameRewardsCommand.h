#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Fetches the packs and bonuses that a coin game has brought.
class CollectCoinGameRewardsCommand final : public TypedBaseCommand<CollectCoinGameRewardsCommand> {
 public:
  enum class Result { None, Success, Failure };
  Result result = Result::None;

 private:
  Routine RunInternal() override { co_return NotBuilt("coin rooms: collecting a game's reward"); }
};
