#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "core/deeplinks/DeepLink.h"

struct LevelUpDeepLink : DeepLink {};

// Shows what the player's new levels and tiers bring.
class LevelAndTierUpCommand final : public TypedBaseCommand<LevelAndTierUpCommand> {
 public:
  std::string levelUpTitle;

 private:
  Routine RunInternal() override {
    NotBuilt("notices of new levels");
    co_return;
  }
};
