/*
 * Prepares a play-tween, starts it and, in the routines, waits for its end. The overloads lead to
 * the one that writes the group and the reset flag into the play-tween, where both stay after the
 * call. A target that is passed in is only lent and gets replaced by the previous one. PlayGroupOn
 * needs no play-tween and drives the tweens itself.
 */
#include "ui/tweens/PlayTweenHelper.h"

#include <algorithm>

#include "engine/object/Waits.h"
#include "engine/ui/motion/Tween.h"

namespace PlayTweenHelper {
void PlayTweenGroup(PlayTween* playTween, int tweenGroup, bool resetOnPlay) {
  PlayTweenGroup(playTween, tweenGroup, Direction::Forward, resetOnPlay);
}
void PlayTweenGroup(PlayTween* playTween, int tweenGroup, Direction direction, bool resetOnPlay) {
  playTween->group = tweenGroup;
  playTween->resetOnPlay = resetOnPlay;
  playTween->Play(direction == Direction::Forward);
}
void PlayTweenGroup(PlayTween* playTween, int tweenGroup, Direction direction, GameObject* tweenTarget) {
  const auto before = std::exchange(playTween->target, tweenTarget);
  // Passes the play-tween's own flag, so this overload leaves it unchanged.
  PlayTweenGroup(playTween, tweenGroup, direction, playTween->resetOnPlay);
  playTween->target = before;
}

namespace {
// The flag that a waiting routine polls. It is an Object so that it can be registered as the
// listener of OnceFinished, and the routine's reference keeps it alive during the wait.
struct Finish final : Object {
  bool hasCome = false;
};

std::vector<Weak<Tween>> TweensOf(const PlayTween& playTween, int tweenGroup) {
  const GameObject* const on = playTween.target ? static_cast<GameObject*>(playTween.target) : playTween.gameObject;
  const auto all = Tween::AllOf(*on, tweenGroup, playTween.includeChildren);
  return {all.begin(), all.end()};
}
// Tweens of a repeating style don't count, because they would keep the routine waiting forever.
bool IsMoving(const Weak<Tween>& tween) {
  return tween && tween->style == Tween::Style::Once && tween->IsEnabled() && tween->gameObject->IsActiveInTree();
}
}  // namespace

// Also ends if the play-tween is destroyed, or if its targets are hidden or removed and therefore never report the end.
Routine PlayTweenAndWaitForFinish(Ref<PlayTween> playTween, int tweenGroup, Direction direction, bool resetOnPlay) {
  const auto tweens = TweensOf(*playTween, tweenGroup);
  const auto finish = New<Finish>();
  // Registered before the group is played, so that an end reported at once isn't missed.
  playTween->OnceFinished(finish, [raw = &*finish] { raw->hasCome = true; });
  PlayTweenGroup(playTween, tweenGroup, direction, resetOnPlay);
  while (!finish->hasCome && playTween && std::ranges::any_of(tweens, IsMoving)) co_await NextFrame();
}
Routine PlayTweenAndWaitForFinish(Ref<PlayTween> playTween, int tweenGroup, Direction direction,
                                  Ref<GameObject> tweenTarget, bool resetOnPlay) {
  // The target has to be in place before the inner routine runs, which uses it both to collect the
  // tweens and to play them.
  const auto before = std::exchange(playTween->target, Weak<GameObject>(tweenTarget));
  co_await PlayTweenAndWaitForFinish(playTween, tweenGroup, direction, resetOnPlay);
  playTween->target = before;
}

float PlayGroupOn(const std::vector<Ref<GameObject>>& objects, int tweenGroup) {
  float longest = 0;
  for (const auto& object : objects) {
    if (!object) continue;
    for (Tween* tween : Tween::AllOf(*object, tweenGroup, false)) {
      tween->PlayForward();
      tween->ResetToBeginning();
      // Delay 0.2 with duration 0.5 counts as 0.7 seconds. Without matching tweens the result
      // stays 0.
      longest = std::max(longest, tween->delay + tween->duration);
    }
  }
  return longest;
}
}  // namespace PlayTweenHelper
