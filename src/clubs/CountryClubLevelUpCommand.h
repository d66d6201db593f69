#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"

class GenericBadgedModalPanel;

struct CountryClubLevelUpDeepLink : DeepLink {};

// Shows that the player's club has reached a new level.
class CountryClubLevelUpCommand final : public TypedBaseCommand<CountryClubLevelUpCommand> {
 private:
  Routine RunInternal() override;

  Ref<GenericBadgedModalPanel> levelUpPanel;
};
