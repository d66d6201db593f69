#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "progression/goals/RewardsGroupEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The milestones of the week side by side, scrolled to the one that the player works on.
class AllRewardsPanel final : public BasePanel {
 public:
  void Init(const std::vector<GoalsConfig::Milestone>& goalMilestones);
  void FadeIn();
  void FadeOut();
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, upgradeButton); }
  bool IsUpgradeButton(const GameObject* clicked) const {
    return upgradeButton && clicked == upgradeButton->gameObject;
  }

  static float ScrollAmount(const std::vector<GoalsConfig::Milestone>& milestones, int currentStars);  // 0 to 1

 private:
  static constexpr int tweenIn = 1, tweenOut = -1;

  Part<Label> starsLabel{this, "totalStarsLabel"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> upgradeButton{this, "upgradeButton", Optional};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<ProgressBar> progressSlider{this, "progressSlider"};
  Part<GameObject> rewardsGrid{this, "rewardsGrid"};
  Part<RewardsGroupEntry> rewardsGroupTemplate{this, "rewardsGroupTemplate"};
  Part<PlayTween> playTween{this, "playTween"};
  std::vector<Ref<RewardsGroupEntry>> rewardEntries;
};

Ref<AllRewardsPanel> CreateAllRewardsPanel();
Ref<AllRewardsPanel> CreateFTEAllRewardsPanel();  // of the first-time goals, without the memberships
