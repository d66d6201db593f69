/*
 * Switches off the opposite group on the play-tween's object and its children, and then plays the
 * wanted one. The longest delay plus duration is the length of the group. PlayAndWait turns it
 * into an end time and watches the clock, not the tweens.
 */
#include "ui/tweens/TweenSides.h"

#include "engine/object/Waits.h"
#include "engine/ui/motion/Tween.h"
#include "ui/tweens/PlayTweenHelper.h"

float TweenSides::Play(PlayTween* playTween, int tweenGroup) {
  for (Tween* opposite : Tween::AllOf(*playTween->gameObject, -tweenGroup, true)) opposite->SetEnabled(false);
  PlayTweenHelper::PlayTweenGroup(playTween, tweenGroup, true);
  float longest = 0;
  for (const Tween* tween : Tween::AllOf(*playTween->gameObject, tweenGroup, true)) {
    longest = std::max(longest, tween->delay + tween->duration);
  }
  return longest;
}

Routine TweenSides::PlayAndWait(Ref<PlayTween> playTween, int tweenGroup) {
  const double end = Clock::UnscaledTime() + Play(playTween, tweenGroup);  // in the tweens' own time
  co_await Until([end] { return Clock::UnscaledTime() >= end; });
}
