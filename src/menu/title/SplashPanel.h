#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Splash screen of the desktop build, shown before the title.
class SplashPanel final : public BasePanel {
 public:
  Value<float> panelDuration{this, "panelDuration", 2};  // seconds
  Routine FadeOut();

 private:
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> fadeOutTweenGroup{this, "fadeOutTweenGroup", -10};
};

Ref<SplashPanel> CreateSplashPanel();
