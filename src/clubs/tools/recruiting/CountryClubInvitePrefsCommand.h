#pragma once
#include "core/commands/TypedBaseCommand.h"

// Whether the player's club takes new members, and how it asks for them.
class CountryClubInvitePrefsCommand final : public TypedBaseCommand<CountryClubInvitePrefsCommand> {
 private:
  Routine RunInternal() override;
};
