#pragma once
#include "engine/ui/controls/ProgressBar.h"
#include "progression/goals/RewardsProgressEntry.h"

// One milestone of the player or of their club: its stars, its rewards, and the progress since the previous milestone.
class RewardsGroupEntry final : public TemplateParts {
 public:
  Part<RewardsProgressEntry> imagesEntry{this, "imagesEntry"};

  void Init(const GoalsConfig::Milestone& milestone, int currentStars);
  void Init(const GoalsConfig::ClubMilestone& milestone, int currentStars);

 private:
  void ShowStars(int current, int previous, int required);

  Part<Label> starsLabel{this, "starsLabel"};
  Part<ProgressBar> starsSlider{this, "starsSlider"};
};
