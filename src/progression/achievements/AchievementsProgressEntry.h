/*
 * Declares one row of the achievements list. The panel clones it from a template, calls Init with
 * the definition and the player's record, and then attaches both buttons to its own click
 * listener, which is why they are public.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "progression/achievements/AchievementsConfig.h"
#include "progression/awards/AchievementCareerAwardIcon.h"
#include "progression/rewards/RewardEntry.h"

// One achievement: its next level, what that brings, and the button to go there or to collect.
class AchievementsProgressEntry final : public RewardEntry {
 public:
  Part<Button> goButton{this, "goButton"};
  Part<Button> collectButton{this, "collectButton"};
  AchievementsConfig::Achievement achievement;

  // `index` is the row's place among those shown, counted from 1: the panel passes the size of its
  // list after adding the row, so the third visible row gets 3 even if definitions before it were
  // skipped. `progress` is the result of a lookup by id in the player's records.
  void Init(int index, const AchievementsConfig::Achievement& definition, const AchievementProgress* progress);

 private:
  void SetPrize(const AchievementsConfig::Reward& reward);
  void SetProgress(std::int64_t current, std::int32_t target);

  Part<AchievementCareerAwardIcon> awardIcon{this, "awardIcon"};
  Part<Label> titleLabel{this, "titleLabel"};
  Part<Label> descriptionLabel{this, "descriptionLabel"};
  Part<Label> levelLabel{this, "levelLabel"};
  Part<GameObject> prizesParent{this, "prizesParent"};
  Part<Label> prizeLabel{this, "prizeLabel"};
  Part<GameObject> progressParent{this, "progressParent"};
  Part<ProgressBar> progressSlider{this, "progressSlider"};
  Part<Label> progressLabel{this, "progressLabel"};
  Part<Label> progressLabel_Long{this, "progressLabel_Long"};
  Part<GameObject> bestScoreLabel{this, "bestScoreLabel"};
  Part<GameObject> activeState{this, "activeState"};  // one of these two shows
  Part<GameObject> completedState{this, "completedState"};
};
