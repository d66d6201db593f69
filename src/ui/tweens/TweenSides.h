#pragma once
#include "engine/ui/motion/PlayTween.h"

// For objects that come in and go out: group N brings them in, group -N takes them out. Each call stops the opposite
// group, so the last call always decides, however quickly the calls follow each other.
namespace TweenSides {
float Play(PlayTween* playTween, int tweenGroup);  // from the beginning; returns the duration in seconds
// Other groups that play at the same time don't shorten the wait.
Routine PlayAndWait(Ref<PlayTween> playTween, int tweenGroup);
}  // namespace TweenSides
