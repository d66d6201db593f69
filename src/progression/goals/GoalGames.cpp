/*
 * Prepares the game for a goal: it requests the courses, builds a setup from goal and courses, and
 * hands that to RewardSection. It returns false as soon as a step yields nothing to go on with.
 */
#include "progression/goals/GoalGames.h"

#include "core/strings/StringTable.h"
#include "net/api/game/GetCourseListRequest.h"
#include "net/transport/Send.h"
#include "progression/goals/GoalRules.h"
#include "progression/rewards/RewardSection.h"
#include "ui/BasePanel.h"

GoalGames::~GoalGames() = default;

RoutineOf<bool> GoalGames::SetUp(Ref<BaseCommand> section, PlayerGoal goal, Ref<BasePanel> menuPanel,
                                 Ref<BasePanel> sectionPanel) {
  const auto courses = New<GetCourseListRequest>();
  // A failed request leaves the list of an earlier call in place, and the setup goes on with that.
  if (co_await Send(section, courses, StringTable::GetString("webrequest.getcourselist")))
    courseList = courses->response;
  if (!courseList) co_return false;
  const auto request = GoalRules::CreateGameSetup(goal, *courseList);
  if (!request) co_return false;
  co_return co_await RewardSection::SetUpGame(section, request, menuPanel, sectionPanel);
}
