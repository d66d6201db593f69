#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/motion/Tween.h"
#include "engine/ui/templates/TemplateParts.h"

// Base class of the cards in a reveal. A card slides in face down, turns over, and moves up for the next one.
class PackCard : public TemplateParts {
 public:
  static constexpr int verticalTweenValue = 106;

  Routine PositionForNextItem();
  void AccelerateReveal();

 protected:
  Routine SlideInAndTurn();
  Routine Play(int tweenGroup);

  Part<PlayTween> playTween{this, "playTween"};

 private:
  static constexpr float horizontalTweenValue = -630, acceleratedDurationValue = 0.1F;

  Routine MoveToRow();
  Routine Fold(float height, Ease ease);
  float Duration(float usual) const { return isAccelerated ? acceleratedDurationValue : usual; }

  Part<GameObject> leaf{this, "leaf"}, back{this, "back"};
  int row = 0;  // 0: the lowest
  bool isAccelerated = false;
};
