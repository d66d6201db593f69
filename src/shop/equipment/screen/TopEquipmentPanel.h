#pragma once
#include "ui/BasePanel.h"
#include "ui/tweens/PlayTweenHelper.h"

// One of the three panels of the equipment screen. It fades in by itself.
class TopEquipmentPanel : public BasePanel {
 public:
  Routine FadeOut() { return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeOffTweenGroup); }

 protected:
  Part<PlayTween> playTween{this, "playTween"};

 private:
  static constexpr int fadeOffTweenGroup = -10;
};
