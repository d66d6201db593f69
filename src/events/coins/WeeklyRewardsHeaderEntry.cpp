#include "events/coins/WeeklyRewardsHeaderEntry.h"

#include "core/strings/StringTable.h"
#include "menu/header/HeaderEntry.h"
#include "ui/tweens/PlayTweenHelper.h"

void WeeklyRewardsHeaderEntry::Init(bool forGoalsScreen) {
  if (rewardsLabel) rewardsLabel->SetText(StringTable::GetExpandedString("weeklyBonus.weeklyRewards"));
  const GoalsConfig& goals = GoalsConfig::Instance();
  currentStars = goals.currentStars;
  currentStarsLabel->SetText(ToText(currentStars));
  const GoalsConfig::Milestone* milestone = goals.NextMilestone();
  nextRankLabel->SetText(milestone ? "/" + ToText(milestone->requiredStars) : "");
  if (imagesEntry) imagesEntry->gameObject->SetActive(milestone);
  if (milestone) {
    ShowStars(*milestone);
    if (imagesEntry) imagesEntry->Init(*milestone, currentStars);
  }
  if (milestone && timer) {
    timer->OverrideFormatString("{1}{2}");  // there is room for one unit
    timer->InitAndStartTimer(DateTime::FromUnixMilliseconds(goals.utcWeekEnd));
  }
  if (!forGoalsScreen) return;
  HideTimer();
  if (imagesEntry) imagesEntry->ShowLabels();
  if (infoButton) infoButton->SetEnabled(false);
}

void WeeklyRewardsHeaderEntry::IncrementStars() {
  currentStarsLabel->SetText(ToText(++currentStars));
  if (playTween) PlayTweenHelper::PlayTweenGroup(playTween, playTween->group, true);
  if (const auto* milestone = GoalsConfig::Instance().NextMilestone()) ShowStars(*milestone);
  if (imagesEntry) imagesEntry->StarsUpdate(currentStars);
}

void WeeklyRewardsHeaderEntry::ShowStars(const GoalsConfig::Milestone& milestone) {
  starsSlider->SetValue(
      GoalsConfig::Progress(currentStars, 0, milestone.requiredStars));  // as the numbers beside it say
}

void WeeklyRewardsHeaderEntry::HideTimer() {
  if (timerParent) timerParent->SetActive(false);
}
