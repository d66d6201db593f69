#pragma once
#include "engine/ui/templates/TemplateParts.h"
#include "shop/promotions/spender/TieredSpenderModel.h"

class TieredSpenderProgressBarComponent;

// The place of a bar of tiers. The bar lies in its middle, with its figures up to 28 above and below it:
//   <group field="bar" width="440" height="68"><values refWidth="400" refHeight="10" minTierSize="100"/></group>
class TieredSpenderProgressBarNestedComponent final : public TemplateParts {
 public:
  // The bar fills from `from` to the credits spent; with -1 it shows them at once.
  void Init(TieredSpenderVisitor& visitor, const TieredSpenderModel& model, std::int64_t from = -1);
  void HighlightTargetTier();

 private:
  Value<int> refWidth{this, "refWidth", 400}, refHeight{this, "refHeight", 10};
  Value<int> minTierSize{this, "minTierSize", 100};  // the least room for a tier
  Value<int> offset{this, "offset", 0};              // to the right

  Ref<TieredSpenderProgressBarComponent> bar;
};
