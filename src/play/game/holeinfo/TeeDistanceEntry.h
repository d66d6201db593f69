#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

struct TeeDef;

// How long the hole being played is from one of its tees, beside that tee's colour.
class TeeDistanceEntry final : public TemplateParts {
 public:
  void Init(const TeeDef& tee);

 private:
  Part<Label> teeDistanceLabel{this, "teeDistanceLabel"};
  Part<Widget> teeInnerSprite{this, "teeInnerSprite"};
  Part<Widget> teeOuterSprite{this, "teeOuterSprite"};
};
