#pragma once
#include <string>
#include <vector>

#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// On desktops, plays the tweens that are meant for the current screen size, to test layouts.
class TestScript final : public TemplateParts {
 public:
  struct ScaleTween {
    Vector2 scale{0, 0};  // the size of a screen, in pixels
    int tweenNumber = 0;
  };
  std::vector<ScaleTween> scaleTweens;

 private:
  void Started() override;

  Part<PlayTween> playTween{this, "playTween"};
};

class TweenTestPanel final : public BasePanel {
 private:
  void Created() override;
  Part<TestScript> testScript{this, "testScript"};
};
Ref<TweenTestPanel> CreateTweenTestPanel();
