#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/motion/Tweens.h"
#include "ui/BasePanel.h"

// A short message over the course.
class ShotMessagePanel final : public BasePanel {
 public:
  // Ends once it has stood there long enough: `timerOverride` seconds if above 0.
  Routine ShowNormalMessage(std::string message, float timerOverride = -1);

 private:
  Part<Label> messageLabel{this, "messageLabel"};
  Part<TweenAlpha> alphaTween{this, "alphaTween"};
  Value<float> secondsOnScreen{this, "secondsOnScreen", 2.5F};
};

Ref<ShotMessagePanel> CreateShotMessagePanel();
