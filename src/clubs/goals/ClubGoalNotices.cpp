/*
 * Shows a panel with club news and turns the way it was closed into a yes or no. Both functions
 * differ only in the panel they fill, and share AskForGoals for the rest.
 */
#include "clubs/goals/ClubGoalNotices.h"

#include "clubs/goals/ClubNoticePanels.h"
#include "net/api/clubs/GetCCLeaderboardResultsRequest.h"
#include "ui/OwnPanel.h"

static RoutineOf<bool> AskForGoals(Ref<ClubNoticePanel> notice) {
  const auto clicked = co_await notice->CreateClickListener()->NextOrBack();
  notice->Destroy();
  // Only the view goals button gives true. Closing the panel or pressing the back key gives false.
  co_return clicked == notice->viewGoalsButton->gameObject;
}

namespace ClubGoalNotices {
RoutineOf<bool> ShowMilestone(Ref<BaseCommand> owner, GoalsConfig::ClaimedClubMilestone milestone) {
  const auto notice = OwnPanel(owner, CreateCCHomeGoalsMilestoneAchievedPanel());
  notice->Init(milestone);
  co_return co_await AskForGoals(notice);
}
// The shared pointer is taken by value, which keeps the response alive while the coroutine waits.
RoutineOf<bool> ShowWeeklyRanking(Ref<BaseCommand> owner, std::shared_ptr<const GetCCLeaderboardResultsResponse> week) {
  const auto notice = OwnPanel(owner, CreateCCHomeGoalsWeeklyRankingsPanel());
  notice->Init(*week);
  co_return co_await AskForGoals(notice);
}
}  // namespace ClubGoalNotices
