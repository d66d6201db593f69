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
  PlayTweenGroup(playTween, tweenGroup, direction, playTween->resetOnPlay);
  playTween->target = before;
}

namespace {
struct Finish final : Object {
  bool hasCome = false;
};

bool IsMoving(const PlayTween& playTween, int tweenGroup) {
  const GameObject* const on = playTween.target ? static_cast<GameObject*>(playTween.target) : playTween.gameObject;
  return std::ranges::any_of(Tween::AllOf(*on, tweenGroup, playTween.includeChildren), [](const Tween* tween) {
    return tween->style == Tween::Style::Once && tween->IsEnabled() && tween->gameObject->IsActiveInTree();
  });
}
}  // namespace

// Ends with the play-tween, too: a screen that is gone holds nobody up. Nor does a part of it that is hidden or removed
// on the way and never reports.
Routine PlayTweenAndWaitForFinish(Ref<PlayTween> playTween, int tweenGroup, Direction direction, bool resetOnPlay) {
  const auto finish = New<Finish>();
  playTween->OnceFinished(finish, [raw = &*finish] { raw->hasCome = true; });
  PlayTweenGroup(playTween, tweenGroup, direction, resetOnPlay);
  while (!finish->hasCome && playTween && IsMoving(*playTween, tweenGroup)) co_await NextFrame();
}
Routine PlayTweenAndWaitForFinish(Ref<PlayTween> playTween, int tweenGroup, Direction direction,
                                  Ref<GameObject> tweenTarget, bool resetOnPlay) {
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
      longest = std::max(longest, tween->delay + tween->duration);
    }
  }
  return longest;
}
}  // namespace PlayTweenHelper
