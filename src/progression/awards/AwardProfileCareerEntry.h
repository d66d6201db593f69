#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

struct DetailedAchievementData;

// An achievement of a player, with the highest level reached.
class AwardProfileCareerEntry final : public TemplateParts {
 public:
  void Init(const DetailedAchievementData& data);

 private:
  Part<Label> achievementName{this, "achievementName"};
  Part<Label> description{this, "description"};
  Part<Label> higehstLevel{this, "higehstLevel"};
  Part<Label> highestAmount{this, "highestAmount"};
  Part<Label> claimedDate{this, "claimedDate"};
};
