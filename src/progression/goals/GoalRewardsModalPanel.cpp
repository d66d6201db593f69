/*
 * Presents redeemed milestones in turn: each is filled in while faded out, faded in, credited,
 * held for a while and faded out again. The last one stays on screen, and only then do the buttons
 * come back. What is credited comes from the milestones passed in, while the locked and awarded
 * marks come from PlayerLogic and the claims in GoalsConfig.
 */
#include "progression/goals/GoalRewardsModalPanel.h"

#include "progression/rewards/RewardSection.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateGoalRewardsPanel, GoalRewardsModalPanel, "InboxAndBonus/GoalRewardsModalPanel", BaseWidth)

void GoalRewardsModalPanel::SetButtons() {
  const bool isPremier = PlayerLogic::CurrentMembershipStatus() == JexMembershipStatus::Premier;
  greyContinueButton->gameObject->SetActive(!isPremier);
  // Without Premier and after the week's end, the grey button is the only one left of the three.
  upgradeMembershipButton->gameObject->SetActive(!isPremier && !GoalsConfig::Instance().HasWeekEnded());
  greenContinueButton->gameObject->SetActive(isPremier);
}

Routine GoalRewardsModalPanel::RevealPrizes(std::vector<GoalsConfig::Milestone> rewards, BalanceMark balance) {
  SetButtons();
  buttonTable->SetActive(false);
  closeButton->gameObject->SetActive(false);
  alphaTween->Sample(0, false);
  co_await Seconds(0.75);

  for (const GoalsConfig::Milestone& granted : rewards) {
    ShowMilestone(granted);
    alphaTween->PlayForward();
    co_await Seconds(alphaTween->duration);
    starBurstSound->Play();
    for (const auto& entry : prizeEntries) entry->PlayStarBurst();
    UpdatePlayer(granted.rewardLevels, balance);
    // Compares addresses, so an equal milestone earlier in the list can't end the loop. The last
    // one skips the fade-out and remains visible.
    if (&granted == &rewards.back()) break;

    co_await Seconds(*prizeDisplayDuration);
    alphaTween->PlayReverse();
    // The fade-out takes one duration; the second is a pause before the labels change.
    co_await Seconds(2 * alphaTween->duration);
  }
  closeButton->gameObject->SetActive(true);
  buttonTable->SetActive(true);
}

// The reply holds only what the player gets; the week's list also tells what the other memberships would bring.
void GoalRewardsModalPanel::ShowMilestone(const GoalsConfig::Milestone& granted) {
  const GoalsConfig& goals = GoalsConfig::Instance();
  const GoalsConfig::Milestone* listed = goals.GetMilestone(granted.requiredStars);
  // Falls back to the reply's own levels if the week's list has no milestone with that number of
  // stars.
  const auto& levels = (listed ? *listed : granted).rewardLevels;
  starsLabel->SetText(ToText(granted.requiredStars));
  for (std::size_t i = 0; i < prizeEntries.size(); ++i) {
    prizeEntries[i]->gameObject->SetActive(i < levels.size());
    if (i >= levels.size()) continue;
    const JexMembershipStatus membership = PlayerLogic::GetMembershipStatusFromString(levels[i].membership);
    // The locked test relies on the enum rising with the membership. With a Plus claim of 20, the
    // Plus entry of milestone 20 is marked as awarded, that of milestone 30 isn't.
    prizeEntries[i]->Init(membership, levels[i].reward,
                          {.locked = PlayerLogic::CurrentMembershipStatus() < membership,
                           .awarded = goals.ClaimedMilestoneOf(membership) >= granted.requiredStars});
  }
}

void GoalRewardsModalPanel::UpdatePlayer(const std::vector<GoalsConfig::RewardLevel>& rewardLevels,
                                         const BalanceMark& balance) {
  for (const auto& level : rewardLevels) RewardSection::CreditReward(level.reward, balance);
  PlayerLogic::PlayerUpdate();
}

Ref<ClickListener> GoalRewardsModalPanel::CreateClickListener() const {
  return ListenTo(closeButton, greyContinueButton, greenContinueButton, upgradeMembershipButton);
}
