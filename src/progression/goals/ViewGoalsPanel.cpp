/*
 * Builds the goals screen: a header for the stars, a timer for the week, and a scrolling list of
 * rows made from the player's goals. Init chooses one of two headers, and AwardStars later sends
 * its stars to the chosen one, so Init or SetUpHeader must come first. A click listener covers the
 * rows that exist when it is created, so it has to be made anew after CreateEntries or
 * ClearEntries.
 */
#include "progression/goals/ViewGoalsPanel.h"

#include "core/terms/JexMembershipStatus.h"
#include "engine/ui/templates/Template.h"
#include "progression/goals/GoalsConfig.h"
#include "progression/goals/GoalsProgressEntry.h"
#include "progression/goals/WeekTimer.h"
#include "state/player/PlayerLogic.h"

ViewGoalsPanel::ViewGoalsPanel() = default;
ViewGoalsPanel::~ViewGoalsPanel() = default;

PANEL(CreateViewGoalsPanel, ViewGoalsPanel, "InboxAndBonus/ViewGoalsPanel", BaseWidth)

void ViewGoalsPanel::Init() {
  SetUpHeader();
  if (GoalsConfig::Instance().isFte) {
    timerParent->SetActive(false);
  } else {
    SetTimer();
  }
}

void ViewGoalsPanel::SetUpHeader() {
  const bool isFte = GoalsConfig::Instance().isFte;
  fteRewardsHeaderEntry->gameObject->SetActive(isFte);
  rewardsHeaderEntry->gameObject->SetActive(!isFte);
  activeRewardsHeaderEntry = rewardsHeaderEntry;
  if (isFte) activeRewardsHeaderEntry = fteRewardsHeaderEntry;
  activeRewardsHeaderEntry->Init(true);

  const JexMembershipStatus membership = PlayerLogic::CurrentMembershipStatus();
  const GoalsConfig::Milestone* next = GoalsConfig::Instance().NextMilestone();
  // The memberships are hidden when there is no next milestone, and also when it has a single
  // reward level.
  membershipsParent->SetActive(next && next->rewardLevels.size() > 1);
  plusLockButton->gameObject->SetActive(membership < JexMembershipStatus::Plus);
  premiereLockButton->gameObject->SetActive(membership < JexMembershipStatus::Premier);
}

void ViewGoalsPanel::SetTimer() {
  timerParent->SetActive(true);
  ShowTimeLeftInWeek(GoalsConfig::Instance().utcWeekEnd, *timerEndingLabel, *timerLabel);
}

void ViewGoalsPanel::CreateEntries(const std::vector<PlayerGoal>& list) {
  for (const PlayerGoal& goal : list) {
    const GoalsConfig::Goal* definition = GoalsConfig::GetGoal(goal.goalType);
    // A goal whose type has no definition gets no row, so positions in goals may differ from those
    // in the list.
    if (!definition) continue;
    const auto row = Instantiate(goalEntry, goalsGrid);
    row->Init(goal, *definition);
    if (goal.completed) row->gameObject->name += "_Completed";  // The list is sorted by name.
    goals.push_back(row);
  }
  StartRoutine(RepositionScrollView(scrollView, {0, 0}));
}

void ViewGoalsPanel::ClearEntries() {
  for (const auto& row : goals) row->gameObject->Destroy();
  goals.clear();
}

Ref<ClickListener> ViewGoalsPanel::CreateClickListener() const {
  const auto clicks = ListenTo(seeAllRewardsButton, plusLockButton, premiereLockButton);
  for (const auto& row : goals) {
    clicks->Attach(row->goButton);
    clicks->Attach(row->collectButton);
  }
  return clicks;
}

Routine ViewGoalsPanel::AwardStars(Ref<GoalsProgressEntry> row, int count) {
  row->PlayStarShine();
  // Ten stars start 0.5 s apart and take 6 s with the final wait; eleven start 0.25 s apart and
  // take 3.25 s.
  const float pace = count > 10 ? 0.5f : 1;
  for (int i = 0; i < count; ++i) {
    const auto star = Instantiate(animateStarEntry, starsParent);
    star->ScaleDuration(pace);
    star->AwardStar(*row, activeRewardsHeaderEntry);
    co_await Seconds(0.5 * pace);
  }
  co_await Seconds(pace);
}
