#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "ui/TemplateValues.h"

// Layout corrections for particular screen sizes, applied once. Each list entry begins with `width:height` in pixels;
// all matching entries apply.

// For handsets: "800:480:0.9:0:-12" scales an object by 0.9 and moves it down by 12. A factor of 0 keeps the size.
// Nothing in the game uses it yet.
class MobileScreenResolutionScaler final : public TemplateParts {
 public:
  Value<NumberList> scaleRatios{this, "scaleRatios", {}};  // width, height, factor, to the right, up

 private:
  void Started() override;
};

// For the desktop
// Nothing in the game uses it yet.
class ScreenResolutionScaler final : public TemplateParts {
 public:
  Value<NumberList> scaleRatios{this, "scaleRatios", {}};  // width, height, factor

 private:
  void Started() override;
};
// Nothing in the game uses it yet.
class ScreenResolutionTweener final : public TemplateParts {
 public:
  Value<NumberList> scaleTweens{this, "scaleTweens", {}};  // width, height, the group of tweens to play

 private:
  void Started() override;

  Part<PlayTween> playTween{this, "playTween"};
};
