/*
 * Shows the collected stars and an entry for each milestone, either of the player's own week or of
 * the club's. The two Init overloads differ in the star count they pass to Show, which replaces
 * all earlier entries and can therefore run again on an open panel.
 */
#include "progression/goals/AllRewardsPanel.h"

#include "engine/ui/templates/Template.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateAllRewardsPanel, AllRewardsPanel, "InboxAndBonus/AllRewardsPanel", BaseWidth)
PANEL(CreateFTEAllRewardsPanel, AllRewardsPanel, "InboxAndBonus/AllRewardsPanelFTEVariant", BaseWidth)
PANEL(CreateCCHomeGoalsAllRewardsPanel, AllRewardsPanel, "CountryClubs/CCHomeGoalsAllRewardsPanel", BaseWidth)

void AllRewardsPanel::Init(const std::vector<GoalsConfig::Milestone>& goalMilestones) {
  // The part is optional, so a variant of the panel without this button leaves it null.
  if (upgradeButton) {
    upgradeButton->gameObject->SetActive(PlayerLogic::CurrentMembershipStatus() != JexMembershipStatus::Premier);
  }
  Show(goalMilestones, GoalsConfig::Instance().currentStars);
}
void AllRewardsPanel::Init(const std::vector<GoalsConfig::ClubMilestone>& goalMilestones) {
  Show(goalMilestones, GoalsConfig::Instance().ccCurrentStars);
}

// Can stay out of the header because only the Init overloads in this file use it.
template <class Kind>
void AllRewardsPanel::Show(const std::vector<Kind>& milestones, int currentStars) {
  starsLabel->SetText(ToText(currentStars));
  // The bar ends at the last milestone; an empty list has none, and calling back() on it would be
  // undefined.
  progressSlider->SetValue(
      milestones.empty() ? 0 : GoalsConfig::Progress(currentStars, 0, milestones.back().requiredStars));
  for (const auto& entry : std::exchange(rewardEntries, {})) entry->gameObject->Destroy();
  for (const Kind& milestone : milestones) {
    // The reference holds only for this pass, as the next emplace_back may move the elements.
    const auto& entry = rewardEntries.emplace_back(Instantiate(rewardsGroupTemplate, rewardsGrid));
    entry->Init(milestone, currentStars);
    entry->imagesEntry->ShowLabels();
  }
  // With milestones at 10, 20, 30, 40 and 50 stars and 25 collected, the focus is index 2 and the
  // amount 1/3 + 0.02, about 0.35.
  StartRoutine(RepositionScrollView(scrollView, {ScrollAmount(milestones, currentStars), 0}));
}

void AllRewardsPanel::FadeIn() { PlayTweenHelper::PlayTweenGroup(playTween, tweenIn, true); }
void AllRewardsPanel::FadeOut() { PlayTweenHelper::PlayTweenGroup(playTween, tweenOut, true); }
