/*
 * Shows a milestone's rewards in columns and plays a tween that depends on whether its stars are
 * reached. The forms of Init differ in what they touch: a player's milestone sets up a column for
 * each membership, a club's gives all columns the same reward, and a lone reward fills just the
 * first column. Both milestone forms store the required stars, with which later calls of
 * StarsUpdate compare.
 */
#include "progression/goals/RewardsProgressEntry.h"

#include "state/player/PlayerLogic.h"
#include "ui/look/ColorLogic.h"

Color MembershipColor(JexMembershipStatus membership) {
  if (membership == JexMembershipStatus::Premier) return ColorLogic::PrimeMembershipPending;
  return membership == JexMembershipStatus::Plus ? ColorLogic::PlusMembershipPending
                                                 : ColorLogic::BasicMembershipPending;
}

void RewardColumn::SetPrizeInfo(const ItemInboxAttachment& reward) {
  const RewardLook look = ShowReward(reward, RewardLook::Style::Milestone);
  modifierLabel->SetText(look.modifier);
  descriptionLabel->SetText(look.description);
}

void RewardsProgressEntry::Init(const GoalsConfig::Milestone& milestone, int currentStars) {
  nextRequiredStars = milestone.requiredStars;
  // Needs nextRequiredStars from the line above: with 50 required, 49 stars pass false to the
  // tween and 50 pass true.
  StarsUpdate(currentStars);
  // The claim of the free level counts for all columns.
  const bool isClaimed = GoalsConfig::Instance().claimedMilestone >= milestone.requiredStars;
  for (std::size_t i = 0; i < columns.size(); ++i) {
    RewardColumn& column = *columns[i];
    // The index of a column doubles as its membership, so the columns must be in the order of the
    // enum's values.
    const auto membership = JexMembershipStatus(i);
    column.gameObject->SetActive(i < milestone.rewardLevels.size());
    // With two reward levels, columns 0 and 1 are filled, while a third is hidden and has no
    // reward to read.
    if (i >= milestone.rewardLevels.size()) continue;
    column.rewardLock->SetActive(PlayerLogic::CurrentMembershipStatus() < membership);
    column.rewardCompleteOverlay->SetActive(isClaimed);
    column.ringSprite->SetColor(isClaimed ? ColorLogic::AllMembershipsComplete : MembershipColor(membership));
    column.SetPrizeInfo(milestone.rewardLevels[i].reward);
  }
}

void RewardsProgressEntry::Init(const GoalsConfig::ClubMilestone& milestone, int currentStars) {
  nextRequiredStars = milestone.requiredStars;
  for (const auto& column : columns) {
    column->rewardCompleteOverlay->SetActive(GoalsConfig::Instance().ccClaimedMilestone >= milestone.requiredStars);
    column->SetPrizeInfo(milestone.reward);
  }
  StarsUpdate(currentStars);
}

void RewardsProgressEntry::Init(const ItemInboxAttachment& reward) {
  if (!columns.empty()) columns.front()->SetPrizeInfo(reward);
}

void RewardsProgressEntry::StarsUpdate(int stars) { completeTween->Play(stars >= nextRequiredStars); }

void RewardsProgressEntry::ShowLabels() {
  for (const auto& column : columns) column->labelParent->SetActive(true);
}
