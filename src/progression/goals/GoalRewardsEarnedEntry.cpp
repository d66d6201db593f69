/*
 * Fills one membership's reward into its place in the popup. The standing given to Init is kept,
 * because PlayStarBurst later decides by it.
 */
#include "progression/goals/GoalRewardsEarnedEntry.h"

#include "progression/goals/RewardsProgressEntry.h"
#include "ui/look/ColorLogic.h"

void GoalRewardsEarnedEntry::Init(JexMembershipStatus membership, const ItemInboxAttachment& reward, Standing shownAs) {
  standing = shownAs;
  const RewardLook look = ShowReward(reward, RewardLook::Style::Revealed);
  prizeModifier->SetText(look.modifier);
  prizeDescription->SetText(look.description);
  lockParent->SetActive(standing.locked);
  checkmarkParent->SetActive(standing.awarded);
  completedOverlay->SetActive(standing.awarded);
  effectsParent->SetActive(!standing.awarded);
  ringSprite->SetColor(standing.awarded ? ColorLogic::AllMembershipsComplete : MembershipColor(membership));
}

void GoalRewardsEarnedEntry::PlayStarBurst() {
  // Init must have run for the current milestone first; otherwise this still judges by the one
  // shown before.
  if (!standing.locked && !standing.awarded) starBurst->Play();
}
