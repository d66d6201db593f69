/*
 * Draws experience as the filled share of one level and can move it there over time.
 * MeasureAgainst sets the range that ShareOf divides by, so it comes before Begin or Show; it
 * doesn't redraw the bar itself. Draw keeps the value on display in `shown`, from which the next
 * movement starts. Show calls Stop first, so a new movement replaces the running one.
 */
#include "player/experience/LevelBar.h"

#include <cmath>

#include "engine/object/Clock.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/motion/Tween.h"
#include "player/experience/ExperienceText.h"
#include "ui/sound/SoundLogic.h"

void LevelBar::MeasureAgainst(std::int32_t begin, std::int32_t end) {
  levelBegin = begin;
  levelEnd = end;
  start->gameObject->SetActive(false);  // the starting mark belongs to the previous level
}

float LevelBar::ShareOf(float experience) const {
  const double span = double(levelEnd) - levelBegin;
  // From 100 to 300, an experience of 150 gives 0.25 and 350 is held at 1. A range without width
  // counts as full, which also avoids dividing by zero.
  return span > 0 ? float(std::clamp((double(experience) - levelBegin) / span, 0.0, 1.0)) : 1;
}

void LevelBar::Draw(float experience) {
  shown = experience;
  bar->SetValue(ShareOf(experience));
  progressLabel->SetText(ExperienceText(int(std::lround(experience)), levelBegin, levelEnd));
}

void LevelBar::Begin(std::int32_t experience) {
  Show(experience);
  start->gameObject->SetActive(true);
  start->SetValue(ShareOf(experience));
  progressLabel->gameObject->SetActive(false);
}

void LevelBar::Show(std::int32_t experience, float seconds) {
  Stop();
  // Experience beyond this level is shown after the next level has been announced.
  const auto to = float(levelEnd > levelBegin ? std::min(experience, levelEnd) : experience);
  if (seconds > 0 && to != shown) {
    motion = StartRoutine(Move(to, seconds));
  } else {
    // An equal value is drawn too, because the range may have changed since the last Draw.
    Draw(to);
  }
  progressLabel->gameObject->SetActive(true);
}

Routine LevelBar::Move(float to, float seconds) {
  const float from = shown;
  sound = SoundLogic::LoopGUIAudioEvent(gameObject, "tally_loop");
  // The first step happens in this frame, so that callers who wait for `seconds` find the bar at its end.
  for (float part = 0; part < 1; co_await NextFrame()) {
    part = std::min(1.0F, part + float(Clock::DeltaTime()) / seconds);
    Draw(std::lerp(from, to, part));
  }
  // Cleared first, so that Stop ends only the sound and not the routine that is calling it.
  motion = nullptr;
  Stop();
}

void LevelBar::Stop() {
  if (motion) std::exchange(motion, nullptr)->Stop();
  if (SoundSource* source = std::exchange(sound, {})) {
    source->Stop();
    source->Remove();
  }
}

void LevelBar::ShowLevels(std::int32_t level) {
  currentLevelLabel->SetText(ToText(level));
  // Widened so that adding one can't overflow.
  nextLevelLabel->SetText(ToText(std::int64_t(level) + 1));
}

// The old numbers grow and fade out before the new ones appear.
void LevelBar::ChangeLevels(std::int32_t level) {
  const std::pair<Ref<Label>, Ref<Label>> numbers[] = {{currentLevelLabel, currentLevelAnimatedLabel},
                                                       {nextLevelLabel, nextLevelAnimatedLabel}};
  for (const auto& [still, animated] : numbers) {
    animated->SetText(still->Text());
    animated->gameObject->SetActive(true);
    still->gameObject->SetActive(false);
    for (Tween* tween : Tween::AllOf(*animated->gameObject, levelUpTweenGroup, false)) {
      tween->ResetToBeginning();
      tween->PlayForward();
    }
    animated->gameObject->Find<Tween>()->OnceFinished(this, [still, animated] {
      animated->gameObject->SetActive(false);
      still->gameObject->SetActive(true);
    });
  }
  // Must follow the loop, which copies the old texts: from 4 to 5, the animated labels show 4 and
  // 5 while the hidden ones already take 5 and 6.
  ShowLevels(level);
}
