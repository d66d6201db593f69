#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Hints over the green: how its slope shows, what the dots do, and how the ball will roll.
class FTEPuttReadTheGreenPanel final : public BasePanel {
 public:
  void ReadGreen() { Init(0); }
  void GreenDots() { Init(1); }
  void PuttAim();
  void HideAllSections();
  void Init(int step);
  Routine Aimed();

 private:
  PartList<GameObject> fteSections{this, "fteSections"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> puttPathTweenGroup{this, "puttPathTweenGroup", 10};
  Value<int> pathRotationTweenGroup{this, "pathRotationTweenGroup", 20};
};

Ref<FTEPuttReadTheGreenPanel> CreateFTEPuttReadTheGreenPanel();
