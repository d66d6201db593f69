/*
 * Checks against the local server that the button of every goal leads somewhere useful. The
 * player's goals are read once at the start; for each goal that needs a game, the matching round
 * is set up from the course list and played with perfect shots, and the goals are read again to
 * compare progress. Goals without a game need only have a deep link.
 */
#include "engine/object/World.h"
#include "localserver/ServerPlayTest.h"
#include "menu/links/DeepLinkFactory.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/game/GetCourseListRequest.h"
#include "progression/goals/GoalRules.h"

namespace {
struct ReachableGoals : ServerPlayTest {
  // Sends the operation without parameters and parses the body below its "response" root into the
  // requested type.
  template <class Response>
  Response Ask(const char* operation) {
    return ParseXml<Response>(client.Game(kGameServer, operation, "").body, "response");
  }
  // Joins daily, weekly and event goals into one list of copies, so an earlier result stays
  // unchanged when the goals are read again.
  std::vector<PlayerGoal> Goals() {
    std::vector<PlayerGoal> goals;
    const GoalData data = Ask<GetPlayerGoalsResponse>("GetPlayerGoals").goalData;
    for (const auto& list : {data.dailyGoals, data.weeklyGoals, data.eventGoals}) {
      goals.insert(goals.end(), list.begin(), list.end());
    }
    return goals;
  }
  void Play(const GameSetupRequest& round) {
    StartGame(round.holes, "Type=" + std::to_string(static_cast<int>(round.gameType)) + ";CourseId=" + round.courseId +
                               ";TournamentId=" + round.tournamentId.value_or(""));
    // "front_9" and "back_9" both mean nine shots, one per hole.
    const int holes = round.holes == "full_18" ? 18 : 9;
    for (int i = 0; i < holes; ++i) ASSERT_EQ(AttributeOf(HitTo("end=cup"), "ERR"), "0");
  }

  World world;
};
}  // namespace

// Each goal has a button that opens what the goal asks for. If that is a round, a hole-in-one on every hole must
// advance the goal.
TEST_F(ReachableGoals, AdvanceByPlayingTheGameTheirButtonOpens) {
  client.SignIn("Robin", "green18");
  const auto courses = Ask<GetCourseListResponse>("GetCourseList");
  const auto before = Goals();
  ASSERT_GT(before.size(), 8u);
  for (const PlayerGoal& goal : before) {
    SCOPED_TRACE(goal.goalType);
    if (!GoalRules::NeedsGame(goal)) {
      EXPECT_TRUE(DeepLinkFactory::GetGoalDeepLinkType(goal));
      continue;
    }
    const auto round = GoalRules::CreateGameSetup(goal, courses);
    ASSERT_TRUE(round);
    Play(*round);
    const auto now = Goals();
    // Finds the goal by its id, so its position in the new list does not matter.
    const auto moved = std::ranges::find(now, goal.goalID, &PlayerGoal::goalID);
    ASSERT_NE(moved, now.end());
    EXPECT_GT(moved->progress, goal.progress);
  }
}
