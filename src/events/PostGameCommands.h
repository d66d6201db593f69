#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// What timed events and coin rooms add to the end of a game.

// Shows what the shot of the winners' circle has won.
class WinnersCircleRewardsCommand final : public TypedBaseCommand<WinnersCircleRewardsCommand> {
  Routine RunInternal() override { co_return NotBuilt("contests: the prize of the winners' circle"); }
};

// Fetches the coins and packs that a coin game has brought.
class CollectCoinGameRewardsCommand final : public TypedBaseCommand<CollectCoinGameRewardsCommand> {
 public:
  enum class Result { None, Success, Failure };
  Result result = Result::None;

 private:
  Routine RunInternal() override { co_return NotBuilt("coin rooms: collecting a game's reward"); }
};

// Shows the room's own message, when it has one.
class CoinRoomPostGameCommand final : public TypedBaseCommand<CoinRoomPostGameCommand> {
  Routine RunInternal() override { co_return NotBuilt("coin rooms: the prompt after a game"); }
};
