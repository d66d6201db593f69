#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/TemplateParts.h"

// The message above the aim's marker that a very short putt is tapped in for the player.
class AutoTapMessage final : public TemplateParts {
 public:
  Routine ShowAutoTapMessage();
  void ClearAutoTapMessage();

 private:
  Part<Label> autoTapLabel{this, "autoTapLabel"};
  Part<TweenScale> autoTapScale{this, "autoTapScale"};
  Part<TweenAlpha> autoTapAlpha{this, "autoTapAlpha"};
  Value<float> autoTapMessageSecondsOnScreen{this, "autoTapMessageSecondsOnScreen", 2.5f};
};
