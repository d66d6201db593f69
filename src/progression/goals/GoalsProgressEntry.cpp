/*
 * Shows one goal as a row with its text, stars, progress and remaining time. Init keeps copies of
 * the goal and its definition, which the progress display, the timer and GoalsCommand's click
 * handling read later. A completed goal gets neither progress nor timer, and a first-time goal
 * gets no timer.
 */
#include "progression/goals/GoalsProgressEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/draw/ParticleSystem.h"
#include "state/options/OptionsLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

GoalsProgressEntry::GoalsProgressEntry() = default;
GoalsProgressEntry::~GoalsProgressEntry() = default;

void GoalsProgressEntry::Init(const PlayerGoal& shown, const GoalsConfig::Goal& definition) {
  goal = shown;
  goalDef = definition;
  starsLabel->SetText(ToText(goalDef.stars));
  descriptionLabel->SetText(Replace(goalDef.id, goal.replacements));
  weeklyGoalLabel->SetActive(goal.weekly);
  activeState->SetActive(!goal.completed);
  completedState->SetActive(goal.completed);
  // Goals with a single step show no bar, but ShowProgress still runs for them because it chooses
  // the button.
  progressParent->SetActive(!goal.completed && goal.requiredProgress > 1);
  timerParent->SetActive(!goal.completed && !goal.fte);
  if (goal.completed) return;

  ShowProgress();
  if (goal.fte) return;
  timer->onTimerComplete.Add(this, [this] {
    // The timer leaves out whole days, so it can run out before the goal ends. With 2 days and 5
    // hours left it counts down 5 hours, then starts again with 1 day and almost 24 hours.
    if (DateTime::UtcNow() < End()) SetTimer();
  });
  SetTimer();
}

std::string GoalsProgressEntry::Replace(const std::string& id,
                                        const std::vector<PlayerGoal::Replacement>& replacements) {
  std::string text = StringTable::GetExpandedString("Goal.Name." + id);
  // Must come before the loop below, as it inserts a distance placeholder that only the
  // replacements can fill.
  if (id == "WEEKLY_PUTT_FROM_FEET") {
    const bool inFeet = OptionsLogic::UsesStandardMeasurement();
    const std::string unit = StringTable::GetExpandedString(inFeet ? "unit.FT.longName" : "unit.METER.longName");
    text = ReplaceAll(text, "{{Distance_Units}}", (inFeet ? "{{DistanceFt}} " : "{{DistanceM}} ") + unit);
  }
  for (const auto& [key, value] : replacements) text = ReplaceAll(text, "{{" + key + "}}", value);
  return text;
}

void GoalsProgressEntry::ShowProgress() {
  // The bar stops at full, while the label shows the plain numbers, such as 7/5.
  progressSlider->SetValue(GoalsConfig::Progress(goal.progress, 0, goal.requiredProgress));
  progressLabel->SetText(ToText(goal.progress) + "/" + ToText(goal.requiredProgress));
  const bool isReached = goal.progress >= goal.requiredProgress;
  goButton->gameObject->SetActive(!isReached);
  collectButton->gameObject->SetActive(isReached);
}

// Whole days are shown as a prefix; the timer counts down the rest.
void GoalsProgressEntry::SetTimer() {
  if (goal.weekly) {
    timer->colons = false;
    timer->useTinyAbbreviations = true;
    timer->OverrideFormatString("{0} {1}:{3}");
  }
  const DateTime end = End();
  // Stays at 0 once the end has passed, so no negative days are shown or subtracted.
  const int days = std::max((end - DateTime::UtcNow()).Days(), 0);
  timer->prependStringFromStringtable =
      days > 0 ? ToText(days) + StringTable::GetString("Generic.Abbreviated.DaysShort") : "";
  // The days in the prefix are taken off the end, or they would be counted twice.
  timer->InitAndStartTimer(end - TimeSpan::FromDays(days));
}

void GoalsProgressEntry::PlayStarShine() { shineParticle->Play(); }
void GoalsProgressEntry::PlayStarBounce() { PlayTweenHelper::PlayTweenGroup(playTween, playTween->group, true); }
