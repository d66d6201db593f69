#pragma once
#include "engine/ui/motion/PlayTween.h"

// For things with two sides: group N brings them in, group -N takes them out. Playing one side ends the other, so the
// last call decides how things stand, however quickly the calls follow each other.
namespace TweenSides {
float Play(PlayTween* playTween, int tweenGroup);  // from its start; answers how many seconds it takes
// Other groups that are played meanwhile don't shorten the wait.
Routine PlayAndWait(Ref<PlayTween> playTween, int tweenGroup);
}  // namespace TweenSides
