#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// The two lines in which a purchase page tells of a deposit promotion.
class SpecialOfferPromoEntry final : public TemplateParts {
 public:
  Part<Label> headlineLabel{this, "headlineLabel"};
  Part<Label> offerTextLabel{this, "offerTextLabel"};
};
