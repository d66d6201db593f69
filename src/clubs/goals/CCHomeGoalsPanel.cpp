/*
 * Builds the list of club goals from a template row and keeps the rows, so that their buttons can
 * be added to the click listener. Init must therefore run before CreateClickListener, and it
 * should run once per panel because it appends rows without removing old ones.
 */
#include "clubs/goals/CCHomeGoalsPanel.h"

#include "clubs/goals/CCHomeGoalsInfoPanel.h"
#include "engine/ui/templates/Template.h"
#include "progression/goals/WeekTimer.h"

PANEL(CreateCCHomeGoalsPanel, CCHomeGoalsPanel, "CountryClubs/CCHomeGoalsPanel", BaseWidth)
PANEL(CreateCCHomeGoalsInfoPanel, CCHomeGoalsInfoPanel, "CountryClubs/CCGenericModalPanelGoalsInfoVariant", FixedSize)

void CCGoalsProgressEntry::Init(const PlayerGoal& shown, const GoalsConfig::Goal& definition, int rank) {
  GoalsProgressEntry::Init(shown, definition);
  // A completed weekly goal shows the rank in place of the check mark. A completed daily goal
  // shows the check mark, and an open goal shows neither.
  const bool isRanked = shown.completed && shown.weekly;
  checkParent->SetActive(shown.completed && !isRanked);
  rankParent->SetActive(isRanked);
  rankLabel->SetText(ToText(rank));
}

void CCHomeGoalsPanel::Init(const std::vector<PlayerGoal>& shownGoals, int weeklyGoalRank) {
  rewardsHeaderEntry->Init(true);
  ShowTimeLeftInWeek(GoalsConfig::Instance().ccUtcWeekEnd, *timerEndingLabel, *timerLabel);
  for (const PlayerGoal& goal : shownGoals) {
    const GoalsConfig::Goal* definition = GoalsConfig::GetCountryClubGoal(goal.goalType);
    // A goal whose type has no definition can't be drawn and gets no row.
    if (!definition) continue;
    const auto row = Instantiate(goalEntry, goalsGrid);
    // Each row receives the weekly rank, but only a completed weekly goal makes it visible.
    row->Init(goal, *definition, weeklyGoalRank);
    if (goal.completed && !goal.weekly) row->gameObject->name += "_Completed";  // The list is sorted by object name.
    goals.push_back(row);
  }
  // The scroll position is reset after all rows have been added, as they change the size of the
  // content.
  StartRoutine(RepositionScrollView(scrollView, {0, 0}));
}

Ref<ClickListener> CCHomeGoalsPanel::CreateClickListener() const {
  const auto clicks = ListenTo(seeAllRewardsButton, goalsInfoButton);
  for (const auto& row : goals) {
    clicks->Attach(row->goButton);
    clicks->Attach(row->leaderboardButton);
  }
  return clicks;
}
