/*
 * Answers questions about the tiers from a constant definition and progression, which copies of a
 * model share. The progression's redeemedTier and redeemableTier are counts that also serve as
 * bounds for the tier indexes, so the last tier within a count has the index one below it.
 */
#include "shop/promotions/spender/TieredSpenderModel.h"

#include <algorithm>

TieredSpenderModel TieredSpenderModel::Update(std::int64_t version, TieredSpenderDefinition definition,
                                              const TieredSpenderProgression& progression) {
  return {std::make_shared<const TieredSpenderDefinition>(std::move(definition)),
          std::make_shared<const TieredSpenderProgression>(progression), version};
}

const TieredSpenderModel::Tier* TieredSpenderModel::FindTier(int index) const {
  return index >= 0 && index < TierCount() ? &definition->tiers[std::size_t(index)] : nullptr;
}

int TieredSpenderModel::GetTierIndex(const Tier& tier) const {
  // The search goes by limit, so that a tier copied from an older model is found too; of two equal
  // limits, the first wins.
  const auto found = std::ranges::find(definition->tiers, tier.limit, &Tier::limit);
  return found == definition->tiers.end() ? -1 : int(found - definition->tiers.begin());
}

TieredSpenderModel::Tier::State TieredSpenderModel::GetTierState(const Tier& tier) const {
  const int index = GetTierIndex(tier);
  if (index < 0) return Tier::State::Invalid;
  // With redeemedTier 1 and redeemableTier 3, index 0 is redeemed, 1 and 2 are redeemable, 3 is
  // the target and 4 is in the future.
  if (index < progression->redeemedTier) return Tier::State::Redeemed;
  if (index < progression->redeemableTier) return Tier::State::Redeemable;
  return index == progression->redeemableTier ? Tier::State::Target : Tier::State::Future;
}

const TieredSpenderModel::Tier* TieredSpenderModel::FindLastRedeemableTier() const {
  return progression->redeemedTier == progression->redeemableTier ? nullptr : FindTier(progression->redeemableTier - 1);
}

std::int64_t TieredSpenderModel::FirstTierCredits() const {
  const Tier& first = definition->tiers.at(0);
  return progression->creditsSpent > first.limit ? first.limit : CreditsToTier(first);
}

std::int64_t TieredSpenderModel::CreditsDifference(int index) const {
  if (index == 0) return FirstTierCredits();
  // Limits of 100 and 250 give 150 for index 1. An index out of range makes at() throw, even a
  // negative one, which turns into a huge number.
  return std::int64_t(definition->tiers.at(std::size_t(index)).limit) - definition->tiers[std::size_t(index - 1)].limit;
}

std::int64_t TieredSpenderModel::GetCreditSpentByRedeemedTier() const {
  // With no tier redeemed, index -1 finds nothing and the result is 0.
  const Tier* lastRedeemed = FindTier(progression->redeemedTier - 1);
  return lastRedeemed ? lastRedeemed->limit : 0;
}
