#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/templates/TemplateParts.h"

// The section of a scorecard that counts where the player's swings stopped on the meter.
class ScoreCardSwingMeterStatsEntry final : public TemplateParts {
 public:
  void Init();

 private:
  Part<Label> courseName{this, "courseName"};
  Part<Label> score{this, "score"};  // number of all swings
  // One label and one bar per zone, from the meter's left end to the right.
  PartList<Label> counts{this, "counts"};
  PartList<ProgressBar> shares{this, "shares"};
};
