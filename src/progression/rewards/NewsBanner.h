#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/NewsPlace.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// A banner with news, shown over any screen.
class NewsBanner : public BasePanel {
 public:
  Routine ShowForAWhile();  // until its time is over, unless the player closes it

 private:
  static constexpr int showTweenGroup = 10, hideTweenGroup = -10;

  Part<NewsStand> place{this, "place"};
  Part<Button> closeButton{this, "closeButton"};
  Part<PlayTween> playTween{this, "playTween"};
};
