#pragma once
#include "engine/ui/motion/Tweens.h"
#include "progression/rewards/EarnedRewardsEntry.h"

// Several rewards side by side, with a line of text below.
class MultipleRewardsEntry final : public TemplateParts {
 public:
  Part<Label> label{this, "label", Optional};
  Part<TweenAlpha> tweenAlpha{this, "messageTween"};  // of the text
  Part<GameObject> grid{this, "grid"};
  Part<GameObject> rewardEntry{this, "rewardEntry"};  // the template of an `EarnedRewardsEntry`
};
