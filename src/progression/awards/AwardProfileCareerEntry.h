#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Toggle.h"
#include "progression/awards/AchievementCareerAwardIcon.h"
#include "progression/awards/PlayerBadges.h"

// One level of an achievement, with its target.
class AwardsProfileCareerLevelsEntry final : public TemplateParts {
 public:
  void Init(const DetailedAchievementData::Level& level, const DetailedAchievementData& achievement);

 private:
  Part<Label> achievementName{this, "levelName"};
  Part<Label> higehstLevel{this, "levelNumber"};
  Part<Label> highestAmount{this, "levelAmount"};
  Part<AchievementCareerAwardIcon> icon{this, "levelIcon"};
};

// An achievement of a player, with the highest level reached. It unfolds into its levels.
class AwardProfileCareerEntry final : public TemplateParts {
 public:
  void Init(const DetailedAchievementData& data);

 private:
  void OnToggleChange(Toggle* toggle) { levelTable->SetActive(!toggle->Value()); }

  Part<Label> achievementName{this, "achievementName"};
  Part<Label> description{this, "description"};
  Part<Label> higehstLevel{this, "higehstLevel"};
  Part<Label> highestAmount{this, "highestAmount"};
  Part<Label> claimedDate{this, "claimedDate"};
  Part<Toggle> showLevelsToggle{this, "showLevelsToggle"};  // on while the levels are hidden
  Part<AchievementCareerAwardIcon> icon{this, "achievementIcon"};
  Part<GameObject> levelTable{this, "levelTable"};
};
