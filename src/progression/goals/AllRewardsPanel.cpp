#include "progression/goals/AllRewardsPanel.h"

#include "engine/ui/templates/Template.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateAllRewardsPanel, AllRewardsPanel, "InboxAndBonus/AllRewardsPanel", BaseWidth)
PANEL(CreateFTEAllRewardsPanel, AllRewardsPanel, "InboxAndBonus/AllRewardsPanelFTEVariant", BaseWidth)

void AllRewardsPanel::Init(const std::vector<GoalsConfig::Milestone>& goalMilestones) {
  const GoalsConfig& goals = GoalsConfig::Instance();
  starsLabel->SetText(ToText(goals.currentStars));
  progressSlider->SetValue(goals.OverallProgress());
  if (upgradeButton) {
    upgradeButton->gameObject->SetActive(PlayerLogic::CurrentMembershipStatus() != JexMembershipStatus::Premier);
  }

  for (const auto& entry : std::exchange(rewardEntries, {})) entry->gameObject->Destroy();
  for (const GoalsConfig::Milestone& milestone : goalMilestones) {
    const auto& entry = rewardEntries.emplace_back(Instantiate(rewardsGroupTemplate, rewardsGrid));
    entry->Init(milestone, goals.currentStars);
    entry->imagesEntry->ShowLabels();
  }
  StartRoutine(RepositionScrollView(scrollView, {ScrollAmount(goalMilestones, goals.currentStars), 0}));
}

// The first milestone that is still ahead, or else the last one, stands second from the left.
float AllRewardsPanel::ScrollAmount(const std::vector<GoalsConfig::Milestone>& milestones, int currentStars) {
  const int count = int(milestones.size());
  if (count < 3) return 0;
  int focus = 0;
  while (focus < count - 1 && milestones[std::size_t(focus)].requiredStars <= currentStars) ++focus;
  return std::clamp(float(focus - 1) / float(count - 2) + 0.02f, 0.0f, 1.0f);
}

void AllRewardsPanel::FadeIn() { PlayTweenHelper::PlayTweenGroup(playTween, tweenIn, true); }
void AllRewardsPanel::FadeOut() { PlayTweenHelper::PlayTweenGroup(playTween, tweenOut, true); }
