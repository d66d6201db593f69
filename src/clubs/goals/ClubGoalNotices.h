#pragma once
#include <memory>

#include "core/commands/BaseCommand.h"
#include "progression/goals/GoalsConfig.h"

struct GetCCLeaderboardResultsResponse;

// News about the club since the last visit. Each function shows a panel until it is closed, and returns whether the
// player wants to see the goals.
namespace ClubGoalNotices {
RoutineOf<bool> ShowMilestone(Ref<BaseCommand> owner, GoalsConfig::ClaimedClubMilestone milestone);
RoutineOf<bool> ShowWeeklyRanking(Ref<BaseCommand> owner, std::shared_ptr<const GetCCLeaderboardResultsResponse> week);
}  // namespace ClubGoalNotices
