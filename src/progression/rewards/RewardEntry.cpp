/*
 * Switches a reward widget to one icon and hands the texts back to the derived class, which
 * decides where they go.
 */
#include "progression/rewards/RewardEntry.h"

#include "social/inbox/ItemInboxRecords.h"

// Sets every icon on each call, so a reused widget keeps nothing from its previous reward. `None`
// hides them all.
void RewardEntry::ShowIcon(RewardLook::Icon icon) {
  using enum RewardLook::Icon;
  coinIcon->SetActive(icon == Coin);
  creditIcon->SetActive(icon == Credit);
  xpIcon->SetActive(icon == Xp);
  ccPassIcon->SetActive(icon == CCPass);
  superPassIcon->SetActive(icon == SuperPass);
  courseBuilderIcon->SetActive(icon == CourseBuilder);
  spinIcon->SetActive(icon == Spin);
  scratcherIcon->SetActive(icon == Scratcher);
  dynamicTextureIcon->gameObject->SetActive(icon == Item);
  dynamicPackIcon->gameObject->SetActive(icon == Pack);
}

RewardLook RewardEntry::ShowReward(const ItemInboxAttachment& reward, RewardLook::Style style) {
  const RewardLook look = RewardLook::Of(reward, style);
  ShowIcon(look.icon);
  // Only these two icons depend on the reward's code and need a picture loaded.
  if (look.icon == RewardLook::Icon::Item) dynamicTextureIcon->Init(reward.code);
  if (look.icon == RewardLook::Icon::Pack) dynamicPackIcon->Init(reward.code);
  return look;
}
