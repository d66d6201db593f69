/*
 * Shows the stars of the week against one milestone, chosen anew by FindCurrentMilestone for both
 * the texts and the slider. All values come from GoalsConfig, so the milestones and stars must be
 * loaded first.
 */
#include "clubs/goals/CCWeeklyRewardsHeaderEntry.h"

#include "progression/goals/GoalsConfig.h"
#include "progression/goals/RewardsProgressEntry.h"

// Returns the next milestone, or the last one if all are reached.
static const GoalsConfig::ClubMilestone* FindCurrentMilestone() {
  const auto& milestones = GoalsConfig::Instance().ccGoalMilestones;
  const int stars = GoalsConfig::Instance().ccCurrentStars;
  // The search takes the first match and so relies on ascending milestones. With milestones at 10,
  // 25 and 50, a player with 25 stars gets 50, since a milestone that is exactly met counts as
  // reached. With 60 stars none is ahead, and the last one is used.
  const auto ahead = std::ranges::find_if(milestones, [&](const auto& one) { return one.requiredStars > stars; });
  if (ahead != milestones.end()) return &*ahead;
  return milestones.empty() ? nullptr : &milestones.back();
}

void CCWeeklyRewardsHeaderEntry::Init(bool forGoalsScreen) {
  const GoalsConfig& goals = GoalsConfig::Instance();
  const GoalsConfig::ClubMilestone* milestone = FindCurrentMilestone();
  // FindCurrentMilestone returns a reached milestone only when none is ahead, so this comparison
  // is enough to tell that all are won.
  const bool isAllWon = milestone && goals.ccCurrentStars >= milestone->requiredStars;
  nextRankParent->SetActive(milestone && !isAllWon);
  nextWeekLabel->SetActive(isAllWon);
  imagesEntry->gameObject->SetActive(milestone);
  // The stars are set before the early return, so they also appear when there are no milestones.
  SetStars(goals.ccCurrentStars);
  if (!milestone) return;
  nextRankLabel->SetText(ToText(milestone->requiredStars));
  imagesEntry->Init(*milestone, goals.ccCurrentStars);
  SetTimer(goals.ccUtcWeekEnd);
  if (forGoalsScreen) SetForGoalsScreen();
}

void CCWeeklyRewardsHeaderEntry::ShowStars() {
  const GoalsConfig::ClubMilestone* milestone = FindCurrentMilestone();
  if (!milestone) return;
  // The slider starts at the claimed milestone, not at zero, and ends at the current one.
  starsSlider->SetValue(
      GoalsConfig::Progress(CurrentStars(), GoalsConfig::Instance().ccClaimedMilestone, milestone->requiredStars));
}
