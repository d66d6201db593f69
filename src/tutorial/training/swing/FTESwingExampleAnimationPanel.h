#pragma once
#include "engine/ui/Widget.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// A hand that shows how the slider is pulled, again and again.
class FTESwingExampleAnimationPanel final : public BasePanel {
 public:
  void Init(const GameObject* where);

 private:
  Part<Widget> tabletSection{this, "tabletSection"}, phoneSection{this, "phoneSection"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> phoneTweenGroup{this, "phoneTweenGroup", 10}, tabletTweenGroup{this, "tabletTweenGroup", 20};
};

Ref<FTESwingExampleAnimationPanel> CreateFTESwingExampleAnimationPanel();
