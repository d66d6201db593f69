#include "net/records/TieredSpenderDefinition.h"

#include "net/records/WireForms.h"

void TieredSpenderDefinition::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("Name", name);
  f.Attribute("Description", description);
  f.Attribute("StartDate", UnixMilliseconds{startDate});
  f.Attribute("EndDate", UnixMilliseconds{endDate});
  f.List("Tiers", "e", tiers);
}

void TieredSpenderDefinition::Tier::Fields(XmlFields& f) {
  f.Attribute("Limit", limit);
  f.Attribute("RewardBundleId", rewardBundleId);
  f.List("Rewards", "e", rewards);
}

void TieredSpenderProgression::Fields(XmlFields& f) {
  f.Attribute("RedeemedTier", redeemedTier);
  f.Attribute("RedeemableTier", redeemableTier);
  f.Attribute("CreditsSpent", creditsSpent);
  f.Attribute("RestartCount", restartCount);
}
