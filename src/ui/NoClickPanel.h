#pragma once
#include "engine/ui/Sprite.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Blocks all clicks, so that nothing behind a dialog reacts. Create this panel before the dialog, and destroy both
// afterwards.
class NoClickPanel final : public BasePanel {
 public:
  static Ref<NoClickPanel> CreateTransparent();  // blocks clicks, but is invisible

  void ShowLoader(const GameObject* loaderTemplate);
  Routine FadeIn();
  Routine FadeOut();

 private:
  Part<Sprite> cover{this, "cover"};
  Part<GameObject> loaderLocator{this, "loaderLocator"};
  Part<PlayTween> playTween{this, "playTween"};
  static constexpr int fadeInTweenGroup = 10, fadeOutTweenGroup = -10;
};

Ref<NoClickPanel> CreateNoClickPanel();
