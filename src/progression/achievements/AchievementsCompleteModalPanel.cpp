/*
 * Reveals prize cards one at a time and credits each reward once its card has appeared. Between
 * two cards, all those shown so far move aside together. Acceleration is remembered in a flag, so
 * it reaches existing cards directly and later ones as they are created.
 */
#include "progression/achievements/AchievementsCompleteModalPanel.h"

#include "engine/ui/templates/Template.h"
#include "progression/rewards/RewardSection.h"

PANEL(CreateAchievementsCompletePanel, AchievementsCompleteModalPanel, "InboxAndBonus/AchievementsCompleteModalPanel",
      BaseWidth)

Routine AchievementsCompleteModalPanel::RevealPrizes(
    std::vector<AchievementsCompleteCommand::AchievementPrizeData> prizes, BalanceMark balance) {
  continueButton->SetEnabled(false);
  skipSection->SetActive(true);
  for (const auto& prize : prizes) {
    const auto entry = prizeEntries.emplace_back(Instantiate(achievementPrizeTemplate, leftwardGrid));
    entry->Init(prize);
    if (wantsAcceleratedAnimations) entry->AccelerateReveal();
    co_await entry->AnimateIn();
    RewardSection::CreditReward(prize.reward, balance);
    // Compares addresses, which works because the loop takes references. The last card stays in
    // place.
    if (&prize == &prizes.back()) break;

    // Earlier cards move in parallel, and only the newest is awaited. With steps of -250, three
    // prizes end at offsets -500, -250 and 0.
    for (const auto& earlier : prizeEntries) {
      if (earlier != entry) StartRoutine(earlier->PositionForNextItem());
    }
    co_await entry->PositionForNextItem();
  }
  scrollView->InvalidateBounds();  // lets the player scroll back to the first entries
  skipSection->SetActive(false);
  continueButton->SetEnabled(true);
}

void AchievementsCompleteModalPanel::AccelerateAnimations() {
  wantsAcceleratedAnimations = true;
  skipSection->SetActive(false);
  for (const auto& entry : prizeEntries) entry->AccelerateReveal();
}
