#pragma once
#include "net/api/progression/GetPlayerGoalsRequest.h"

class GameSetupRequest;
struct GetCourseListResponse;

// Which goals the player sees, and the games that goals ask for.
namespace GoalRules {
// Returns only the first-time goals while there are any; otherwise the event, daily and weekly goals.
std::vector<PlayerGoal> ShownGoals(const GoalData& data);

bool NeedsGame(const PlayerGoal& goal);  // its button starts a round at once
// Returns null if the goal has no course, or a challenge on a course that isn't in `courses`.
Ref<GameSetupRequest> CreateGameSetup(const PlayerGoal& goal, const GetCourseListResponse& courses);
}  // namespace GoalRules
