#pragma once
#include "engine/sound/SoundSource.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tweens.h"
#include "progression/goals/GoalRewardsEarnedEntry.h"
#include "progression/goals/GoalsConfig.h"
#include "state/player/BalanceMark.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The rewards of one milestone after the other, side by side for the three memberships.
class GoalRewardsModalPanel final : public BasePanel {
 public:
  Part<Button> upgradeMembershipButton{this, "upgradeMembershipButton"};

  // Coins and experience are credited as they appear. The buttons are shown after the last milestone.
  Routine RevealPrizes(std::vector<GoalsConfig::Milestone> rewards, BalanceMark balance);
  void SetButtons();  // offers a better membership until the week ends
  Ref<ClickListener> CreateClickListener() const;

 private:
  void ShowMilestone(const GoalsConfig::Milestone& granted);
  void UpdatePlayer(const std::vector<GoalsConfig::RewardLevel>& rewardLevels, const BalanceMark& balance);

  Part<GameObject> buttonTable{this, "buttonTable"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> greyContinueButton{this, "greyContinueButton"};
  Part<Button> greenContinueButton{this, "greenContinueButton"};
  Part<TweenAlpha> alphaTween{this, "alphaTween"};
  Part<Label> starsLabel{this, "starsLabel"};
  Part<SoundSource> starBurstSound{this, "starBurstSound"};
  PartList<GoalRewardsEarnedEntry> prizeEntries{this, "prizeEntries"};  // free, Plus, Premier
  Value<float> prizeDisplayDuration{this, "prizeDisplayDuration", 2};
};

Ref<GoalRewardsModalPanel> CreateGoalRewardsPanel();
