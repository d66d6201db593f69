#pragma once
#include <memory>

#include "core/commands/BaseCommand.h"
#include "progression/goals/GoalsConfig.h"

struct GetCCLeaderboardResultsResponse;

// What the player and the club have reached since the last visit. Each shows its panel until it is closed, and answers
// whether the player wants to see the goals.
namespace ClubGoalNotices {
RoutineOf<bool> ShowMilestone(Ref<BaseCommand> owner, GoalsConfig::ClaimedClubMilestone milestone);
RoutineOf<bool> ShowWeeklyRanking(Ref<BaseCommand> owner, std::shared_ptr<const GetCCLeaderboardResultsResponse> week);
}  // namespace ClubGoalNotices
