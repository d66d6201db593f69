#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/tweens/PlayTweenHelper.h"

// A screen of the sign-in flow: it fades out before the next one comes.
class SignInScreen : public BasePanel {
 public:
  Routine FadeOut() { return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeOutTweenGroup); }

 private:
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> fadeOutTweenGroup{this, "fadeOutTweenGroup", -10};
};
