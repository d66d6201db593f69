#pragma once
#include "engine/ui/Widget.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Explains the result of a tap in each zone of the swing meter.
class FTEAccuracyPanel final : public BasePanel {
 public:
  Routine ShowBalloons();

 private:
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> ballonTweenGroup{this, "ballonTweenGroup", 10};
};

Ref<FTEAccuracyPanel> CreateFTEAccuracyPanel();
