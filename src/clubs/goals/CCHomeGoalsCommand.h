#pragma once
#include "clubs/home/ClubTabCommand.h"
#include "core/events/DeepLink.h"
#include "menu/links/NotBuiltFeature.h"

// The goals that the members of a club reach together.
class CCHomeGoalsCommand final : public ClubTabCommand<CCHomeGoalsCommand> {
 public:
  enum class CommandResult { Back, Error, DeepLink, PlayClashEvent, GoalLeaderboard };
  CommandResult result = CommandResult::Back;
  DeepLinkPtr deepLink;  // where a goal leads

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "clubs: the goals tab"); }
};
