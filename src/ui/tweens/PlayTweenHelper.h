#pragma once
#include "engine/ui/motion/PlayTween.h"

// Plays one group of a screen's tweens, and waits for its end:
//   co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeOutTweenGroup);
namespace PlayTweenHelper {
using Direction = PlayTween::Direction;  // anything but Forward plays in reverse

void PlayTweenGroup(PlayTween* playTween, int tweenGroup, bool resetOnPlay);
void PlayTweenGroup(PlayTween* playTween, int tweenGroup, Direction direction, bool resetOnPlay);
// Plays the group on `tweenTarget` instead of the play-tween's own target.
void PlayTweenGroup(PlayTween* playTween, int tweenGroup, Direction direction, GameObject* tweenTarget);

Routine PlayTweenAndWaitForFinish(Ref<PlayTween> playTween, int tweenGroup, Direction direction = Direction::Forward,
                                  bool resetOnPlay = false);
Routine PlayTweenAndWaitForFinish(Ref<PlayTween> playTween, int tweenGroup, Direction direction,
                                  Ref<GameObject> tweenTarget, bool resetOnPlay = false);

// Plays one group of tweens on the objects themselves, from the beginning. Returns the seconds until the last tween
// ends.
float PlayGroupOn(const std::vector<Ref<GameObject>>& objects, int tweenGroup);
}  // namespace PlayTweenHelper
