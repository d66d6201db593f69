#include "clubs/goals/CCHomeGoalsPanel.h"

#include "clubs/goals/CCHomeGoalsInfoPanel.h"
#include "core/strings/StringTable.h"
#include "engine/ui/templates/Template.h"

PANEL(CreateCCHomeGoalsPanel, CCHomeGoalsPanel, "CountryClubs/CCHomeGoalsPanel", BaseWidth)
PANEL(CreateCCHomeGoalsInfoPanel, CCHomeGoalsInfoPanel, "CountryClubs/CCGenericModalPanelGoalsInfoVariant", FixedSize)

void CCGoalsProgressEntry::Init(const PlayerGoal& shown, const GoalsConfig::Goal& definition, int rank) {
  GoalsProgressEntry::Init(shown, definition);
  const bool isRanked = shown.completed && shown.weekly;
  checkParent->SetActive(shown.completed && !isRanked);
  rankParent->SetActive(isRanked);
  rankLabel->SetText(ToText(rank));
}

void CCHomeGoalsPanel::Init(const std::vector<PlayerGoal>& shownGoals, int weeklyGoalRank) {
  rewardsHeaderEntry->Init(true);
  SetTimer();
  for (const PlayerGoal& goal : shownGoals) {
    const GoalsConfig::Goal* definition = GoalsConfig::Instance().GetCountryClubGoal(goal.goalType);
    if (!definition) continue;
    const auto row = Instantiate(goalEntry, goalsGrid);
    row->Init(goal, *definition, weeklyGoalRank);
    if (goal.completed && !goal.weekly) row->gameObject->name += "_Completed";  // The list is ordered by names.
    goals.push_back(row);
  }
  StartRoutine(RepositionScrollView(scrollView, {0, 0}));
}

// The whole days are written out, and the clock counts down the rest.
void CCHomeGoalsPanel::SetTimer() {
  const DateTime end = DateTime::FromUnixMilliseconds(GoalsConfig::Instance().ccUtcWeekEnd);
  const int days = std::max((end - DateTime::UtcNow()).Days(), 0);
  timerEndingLabel->SetText(StringTable::GetFormattedString("Goals.Timer.WeeklyRewards", ToText(days)));
  timerLabel->InitAndStartTimer(end - TimeSpan::FromDays(days));
}

Ref<ClickListener> CCHomeGoalsPanel::CreateClickListener() const {
  const auto clicks = ListenTo(seeAllRewardsButton, goalsInfoButton);
  for (const auto& row : goals) {
    clicks->Attach(row->goButton);
    clicks->Attach(row->leaderboardButton);
  }
  return clicks;
}
