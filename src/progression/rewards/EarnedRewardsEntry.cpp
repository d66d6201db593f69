/*
 * Fills a row with the icon and the phrase of the `Earned` style, and plays its optional star
 * burst.
 */
#include "progression/rewards/EarnedRewardsEntry.h"

void EarnedRewardsEntry::Init(const ItemInboxAttachment& reward) {
  prizeDescription->SetText(ShowReward(reward, RewardLook::Style::Earned).description);
}

void EarnedRewardsEntry::PlayStarBurst() {
  if (starBurst) starBurst->Play();
}
