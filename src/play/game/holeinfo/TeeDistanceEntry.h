#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

struct TeeDef;

// Shows the length of the current hole from one tee, beside the tee's colour.
class TeeDistanceEntry final : public TemplateParts {
 public:
  void Init(const TeeDef& tee);

 private:
  Part<Label> teeDistanceLabel{this, "teeDistanceLabel"};
  Part<Widget> teeInnerSprite{this, "teeInnerSprite"};
  Part<Widget> teeOuterSprite{this, "teeOuterSprite"};
};
