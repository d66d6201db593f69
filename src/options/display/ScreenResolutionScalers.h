#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "ui/TemplateValues.h"

// Corrections of a layout for single sizes of the screen, in pixels, made once. `width:height` begins each entry of the
// lists; all that fit count.

// Of handsets: "800:480:0.9:0:-12" makes it smaller there, and moves it down by 12. A factor of 0 leaves the size.
// Nothing in the game uses it yet.
class MobileScreenResolutionScaler final : public TemplateParts {
 public:
  Value<NumberList> scaleRatios{this, "scaleRatios", {}};  // width, height, factor, to the right, up

 private:
  void Started() override;
};

// Of the desktop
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
