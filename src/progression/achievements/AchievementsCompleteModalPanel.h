#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "progression/achievements/AchievementCompletedEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Shows the rewards of achievements one by one in the middle, while earlier ones move aside.
class AchievementsCompleteModalPanel final : public BasePanel {
 public:
  Part<GameObject> skipSection{this, "skipSection"};  // covers the buttons until the last reward is there

  // Coins and experience are credited as they appear.
  Routine RevealPrizes(std::vector<AchievementsCompleteCommand::AchievementPrizeData> prizes, BalanceMark balance);
  void AccelerateAnimations();  // for the rest of the reveal
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, continueButton); }

 private:
  Part<AchievementCompletedEntry> achievementPrizeTemplate{this, "achievementPrizeTemplate"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> continueButton{this, "continueButton"};
  Part<GameObject> leftwardGrid{this, "leftwardGrid"};
  Part<ScrollView> scrollView{this, "scrollView"};
  std::vector<Ref<AchievementCompletedEntry>> prizeEntries;
  bool wantsAcceleratedAnimations = false;
};

Ref<AchievementsCompleteModalPanel> CreateAchievementsCompletePanel();
