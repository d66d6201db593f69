#pragma once
#include "core/terms/Tier.h"
#include "engine/ui/Label.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

// The tiers as steps that light up one by one. A rung is named after its tier: "03_TOUR PRO".
class TierLadder final : public TemplateParts {
 public:
  Routine Climb(Tier reached);  // ends when the tier's name is shown

  static int GetTierAnimationTweenGroup(Tier tier);
  static bool IsTierAllowed(Tier tier);  // false for tiers that the configuration has disabled

 private:
  PartList<GameObject> tierList{this, "tierList"};
  Part<PlayTween> tierPlayTween{this, "tierPlayTween"};
  Part<GameObject> tierSelector{this, "tierSelector"};
  Part<Label> tierLabel{this, "tierLabel"};
  Part<Label> tierEchoLabel{this, "tierEchoLabel"};
};
