#pragma once
#include "clubs/home/ClubTabCommand.h"
#include "menu/links/NotBuiltFeature.h"

// Who is in a club, sorted by whatever the player wants to know.
class CCHomeMembersCommand final : public ClubTabCommand<CCHomeMembersCommand> {
 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "clubs: the members tab"); }
};
