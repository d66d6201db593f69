#pragma once
#include "engine/data/DateTime.h"
#include "net/records/Reward.h"

// Tiered rewards for spending credits.
struct TieredSpenderDefinition {
  struct Tier {
    NESTED_ENUM(State, Invalid = -1, Redeemed, Redeemable, Target, Future)

    std::int32_t limit = 0;  // credits to spend
    std::string rewardBundleId;
    std::vector<Reward> rewards;
    void Fields(XmlFields& f);
  };

  std::string id, name, description;
  DateTime startDate, endDate;
  std::vector<Tier> tiers;

  void Fields(XmlFields& f);
};

struct TieredSpenderProgression {
  std::int32_t redeemedTier = 0, redeemableTier = 0;
  std::int64_t creditsSpent = 0;
  std::int32_t restartCount = 0;

  bool operator==(const TieredSpenderProgression&) const = default;
  void Fields(XmlFields& f);
};
