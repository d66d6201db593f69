#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "core/deeplinks/DeepLink.h"

struct CountryClubLevelUpDeepLink : DeepLink {};

// Shows that the player's club has reached a new level.
class CountryClubLevelUpCommand final : public TypedBaseCommand<CountryClubLevelUpCommand> {
 private:
  Routine RunInternal() override {
    NotBuilt("notices of a club's new levels");
    co_return;
  }
};
