#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// The two lines about a deposit promotion on a purchase page.
class SpecialOfferPromoEntry final : public TemplateParts {
 public:
  Part<Label> headlineLabel{this, "headlineLabel"};
  Part<Label> offerTextLabel{this, "offerTextLabel"};
};
