#pragma once
#include "engine/ui/Sprite.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Takes every click of the screen, so that nothing behind a dialog reacts. Whoever shows the dialog makes one of its
// own first, and destroys both.
class NoClickPanel final : public BasePanel {
 public:
  static Ref<NoClickPanel> CreateTransparent();  // blocks, but nothing is seen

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
