#pragma once
#include "core/commands/TypedBaseCommand.h"

// Edits the recruiting settings of the player's club.
class CountryClubInvitePrefsCommand final : public TypedBaseCommand<CountryClubInvitePrefsCommand> {
 private:
  Routine RunInternal() override;
};
