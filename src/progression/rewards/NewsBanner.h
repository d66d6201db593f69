#pragma once
#include "engine/object/ProcessWide.h"
#include "engine/ui/Widget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Where a screen that must be read at once has room for a banner.
class NewsPlace final : public Component {
 public:
  static const NewsPlace* Seen();  // the one that appeared last; none: banners come in at the top

 private:
  void Enabled() override { *latest = this; }
  static inline ProcessWide<Weak<NewsPlace>> latest;
};

// News above whatever the player does.
class NewsBanner : public BasePanel {
 public:
  Routine ShowForAWhile();  // until its time is over, unless the player closes it

 private:
  static constexpr int showTweenGroup = 10, hideTweenGroup = -10;

  void Update() override;

  Part<Widget> place{this, "place"};
  Part<Button> closeButton{this, "closeButton"};
  Part<PlayTween> playTween{this, "playTween"};
};
