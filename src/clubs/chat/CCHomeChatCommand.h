#pragma once
#include "clubs/home/ClubTabCommand.h"
#include "menu/links/NotBuiltFeature.h"

// What the members of a club say to each other.
class CCHomeChatCommand final : public ClubTabCommand<CCHomeChatCommand> {
 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "clubs: the chat tab"); }
};
