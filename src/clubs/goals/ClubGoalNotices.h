#pragma once
#include <memory>

#include "core/NotBuilt.h"
#include "core/commands/BaseCommand.h"
#include "progression/goals/GoalsConfig.h"

struct GetCCLeaderboardResultsResponse;

// What the club has reached since the player's last visit. Each shows its panel until it is closed, and answers whether
// the player wants to see the goals.
namespace ClubGoalNotices {
inline RoutineOf<bool> ShowMilestone(Ref<BaseCommand> /*owner*/, GoalsConfig::ClaimedClubMilestone /*milestone*/) {
  NotBuilt("clubs: the notice of a milestone");
  co_return false;
}
inline RoutineOf<bool> ShowWeeklyRanking(Ref<BaseCommand> /*owner*/,
                                         std::shared_ptr<const GetCCLeaderboardResultsResponse> /*summary*/) {
  NotBuilt("clubs: the notice of last week's ranking");
  co_return false;
}
}  // namespace ClubGoalNotices
