/*
 * Shows the week's star count against the next milestone, as numbers and as a bar. `Init` reads
 * the goals configuration, and `IncrementStars` then raises the displayed count by one. Both go
 * through `SetStars`, which keeps the field, the label and the bar in step.
 */
#include "events/coins/WeeklyRewardsHeaderEntry.h"

#include "core/strings/StringTable.h"
#include "progression/goals/GoalsConfig.h"
#include "progression/goals/RewardsProgressEntry.h"
#include "ui/tweens/PlayTweenHelper.h"

// Defined here because the header only declares `RewardsProgressEntry`, which is a complete type
// in this file.
WeeklyRewardsHeaderEntry::WeeklyRewardsHeaderEntry() = default;
WeeklyRewardsHeaderEntry::~WeeklyRewardsHeaderEntry() = default;

void WeeklyRewardsHeaderEntry::Init(bool forGoalsScreen) {
  if (rewardsLabel) rewardsLabel->SetText(StringTable::GetExpandedString("weeklyBonus.weeklyRewards"));
  const GoalsConfig& goals = GoalsConfig::Instance();
  // Must come first: the images below are set up with `currentStars`.
  SetStars(goals.currentStars);
  const GoalsConfig::Milestone* milestone = goals.NextMilestone();
  // After the last milestone there is no target, so the "/10" part stays empty.
  nextRankLabel->SetText(milestone ? "/" + ToText(milestone->requiredStars) : "");
  if (imagesEntry) imagesEntry->gameObject->SetActive(milestone);
  if (milestone) {
    if (imagesEntry) imagesEntry->Init(*milestone, currentStars);
    SetTimer(goals.utcWeekEnd);
  }
  // Comes last, because it hides the timer's parent and switches the images to labels after their
  // setup.
  if (forGoalsScreen) SetForGoalsScreen();
}

void WeeklyRewardsHeaderEntry::SetTimer(std::int64_t utcWeekEnd) {
  if (!timer) return;
  timer->OverrideFormatString("{1}{2}");  // there is room for one unit
  timer->InitAndStartTimer(DateTime::FromUnixMilliseconds(utcWeekEnd));
}
void WeeklyRewardsHeaderEntry::SetForGoalsScreen() {
  HideTimer();
  if (imagesEntry) imagesEntry->ShowLabels();
  if (infoButton) infoButton->SetEnabled(false);
}
void WeeklyRewardsHeaderEntry::HideTimer() {
  if (timerParent) timerParent->SetActive(false);
}

void WeeklyRewardsHeaderEntry::IncrementStars() {
  SetStars(currentStars + 1);
  if (playTween) PlayTweenHelper::PlayTweenGroup(playTween, playTween->group, true);
  if (imagesEntry) imagesEntry->StarsUpdate(currentStars);
}
void WeeklyRewardsHeaderEntry::SetStars(int stars) {
  currentStars = stars;
  currentStarsLabel->SetText(ToText(stars));
  // A virtual call, so a derived class can draw the progress in its own way.
  ShowStars();
}
// The bar starts at the week's first star, like the numbers beside it.
void WeeklyRewardsHeaderEntry::ShowStars() {
  const GoalsConfig::Milestone* milestone = GoalsConfig::Instance().NextMilestone();
  // With 6 stars and a milestone at 10, the bar shows 6 on a range from 0 to 10. Without a next
  // milestone it keeps its last value.
  if (milestone) starsSlider->SetValue(GoalsConfig::Progress(currentStars, 0, milestone->requiredStars));
}
