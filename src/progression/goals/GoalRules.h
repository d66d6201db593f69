#pragma once
#include "net/api/progression/GetPlayerGoalsRequest.h"

class GameSetupRequest;
struct GetCourseListResponse;

// Which goals the player sees, and the games that goals ask for.
namespace GoalRules {
// The first-time goals alone while there are any; otherwise those of events, of the day and of the week.
std::vector<PlayerGoal> ShownGoals(const GoalData& data);

bool NeedsGame(const PlayerGoal& goal);  // its button starts a round at once
// Answers nothing when the goal names no course, or a challenge on a course that isn't listed.
Ref<GameSetupRequest> CreateGameSetup(const PlayerGoal& goal, const GetCourseListResponse& courses);
}  // namespace GoalRules
