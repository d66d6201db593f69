#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/templates/TemplateParts.h"

// The player's division of the coin league, and how far up it is.
class DivisionProgress final : public TemplateParts {
 public:
  void SetDivisionProgress(std::int32_t division);

 private:
  Part<Label> labelDivisionLeft{this, "labelDivisionLeft"};
  Part<Label> labelDivsionRight{this, "labelDivsionRight"};
  Part<Label> labelDivsionSliding{this, "labelDivsionSliding"};
  Part<ProgressBar> sliderDivisionProgress{this, "sliderDivisionProgress"};
  Part<ProgressBar> sliderLabelProgress{this, "sliderLabelProgress"};
  PartList<GameObject> divisionNotches{this, "divisionNotches"};
};
