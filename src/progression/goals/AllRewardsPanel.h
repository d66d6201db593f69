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
  void Init(const std::vector<GoalsConfig::ClubMilestone>& goalMilestones);  // of the player's club
  void FadeIn();
  void FadeOut();
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, upgradeButton); }
  bool IsUpgradeButton(const GameObject* clicked) const {
    return upgradeButton && clicked == upgradeButton->gameObject;
  }

  template <class Kind>
  static float ScrollAmount(const std::vector<Kind>& milestones, int currentStars);  // 0 to 1

 private:
  template <class Kind>
  void Show(const std::vector<Kind>& milestones, int currentStars);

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

// Scrolls so that the next milestone, or else the last one, is second from the left.
template <class Kind>
float AllRewardsPanel::ScrollAmount(const std::vector<Kind>& milestones, int currentStars) {
  const int count = int(milestones.size());
  if (count < 3) return 0;
  int focus = 0;
  while (focus < count - 1 && milestones[std::size_t(focus)].requiredStars <= currentStars) ++focus;
  return std::clamp(float(focus - 1) / float(count - 2) + 0.02f, 0.0f, 1.0f);
}

Ref<AllRewardsPanel> CreateAllRewardsPanel();
Ref<AllRewardsPanel> CreateFTEAllRewardsPanel();          // of the first-time goals, without the memberships
Ref<AllRewardsPanel> CreateCCHomeGoalsAllRewardsPanel();  // of the player's club
