/*
 * Shows the week's stars against the next milestone, with a bar and a countdown to the week's end.
 * Without milestones those parts stay as they are, but the goals screen still hides its timer and
 * disables its info button.
 */
#include "events/WeeklyRewardsHeaderEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "progression/goals/GoalsConfig.h"

// The next one to claim, or the last when all are claimed.
static const GoalsConfig::Milestone& CurrentMilestone(const GoalsConfig& goals) {
  // Takes the first match, so the milestones must be in ascending order. There must be at least
  // one, as Init checks.
  const auto next = std::ranges::find_if(goals.goalMilestones, [&](const GoalsConfig::Milestone& milestone) {
    return milestone.requiredStars > goals.claimedMilestone;
  });
  return next == goals.goalMilestones.end() ? goals.goalMilestones.back() : *next;
}

void WeeklyRewardsHeaderEntry::Init(bool forGoalsScreen) {
  if (rewardsLabel) rewardsLabel->SetText(StringTable::GetExpandedString("weeklyBonus.weeklyRewards"));
  const GoalsConfig& goals = GoalsConfig::Instance();
  if (!goals.goalMilestones.empty()) {
    const int required = CurrentMilestone(goals).requiredStars;
    currentStarsLabel->SetText(ToText(goals.currentStars));
    nextRankLabel->SetText("/" + ToText(required));
    const bool isReached = goals.currentStars >= required;
    // The bar runs from the last claimed milestone to the next: with 10 claimed, 30 required and
    // 15 stars it stands at 5 / 20 = 0.25. A reached goal gives 1 without the division, whose
    // divisor is zero once the last milestone is claimed.
    starsSlider->SetValue(
        isReached ? 1 : float(goals.currentStars - goals.claimedMilestone) / float(required - goals.claimedMilestone));
    timer->OverrideFormatString("{1}{2}");  // there is room for one unit
    timer->InitAndStartTimer(DateTime::FromUnixMilliseconds(goals.utcWeekEnd));
  }
  if (!forGoalsScreen) return;
  HideTimer();
  infoButton->SetEnabled(false);
}
