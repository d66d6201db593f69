#pragma once
#include <memory>
#include <optional>

#include "net/records/TieredSpenderDefinition.h"

// A snapshot of the event that rewards spending and of the player's progress; cheap to copy. Call IsValid() before any
// other query.
struct TieredSpenderModel {
  using Tier = TieredSpenderDefinition::Tier;

  static TieredSpenderModel Update(std::int64_t version, TieredSpenderDefinition definition,
                                   const TieredSpenderProgression& progression);

  std::shared_ptr<const TieredSpenderDefinition> definition;
  std::shared_ptr<const TieredSpenderProgression> progression;  // its two tiers are counts
  std::int64_t version = -1;                                    // the credits that were spent when it was loaded

  TieredSpenderModel ChangeVersion(std::int64_t to) const { return {definition, progression, to}; }
  TieredSpenderModel UpdateProgression(std::int64_t to, const TieredSpenderProgression& now) const {
    return {definition, std::make_shared<const TieredSpenderProgression>(now), to};
  }

  bool IsValid() const { return version >= 0 && definition && progression; }

  int TierCount() const { return int(definition->tiers.size()); }
  const Tier* FindTier(int index) const;
  int GetTierIndex(const Tier& tier) const;  // by its limit; -1: none
  Tier::State GetTierState(const Tier& tier) const;
  const Tier* FindTargetTier() const { return FindTier(progression->redeemableTier); }
  const Tier* FindLastTier() const { return FindTier(TierCount() - 1); }
  const Tier* FindLastRedeemableTier() const;
  bool HasReachedEnd() const { return progression->redeemableTier == TierCount(); }
  bool CanRedeem() const { return progression->redeemedTier < progression->redeemableTier; }

  std::int64_t CreditsToTier(const Tier& tier) const { return tier.limit - progression->creditsSpent; }
  std::int64_t FirstTierCredits() const;
  std::int64_t CreditsDifference(int index) const;  // to the tier before
  std::int64_t GetCreditSpentByRedeemedTier() const;
};

// Lets a panel report that it can't show a model.
struct TieredSpenderVisitor {
  enum class FailId { None, InvalidUserData };

  FailId failId = FailId::None;

  bool Failed() const { return failId != FailId::None; }
  void Fail(FailId id) { failId = id; }
};
