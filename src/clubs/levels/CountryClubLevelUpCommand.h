#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"

struct CountryClubLevelUpDeepLink : DeepLink {};

// Shows that the player's club has reached new levels, one after the other.
class CountryClubLevelUpCommand final : public TypedBaseCommand<CountryClubLevelUpCommand> {
 private:
  Routine RunInternal() override;
};
