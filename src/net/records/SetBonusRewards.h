#pragma once
#include "engine/data/DateTime.h"
#include "net/records/SponsorPackData.h"

// The bonuses for a complete set of apparel gear.
struct SetBonusRewards {
  std::optional<SponsorPackData> bonusPack;
  std::int32_t entryFeeRefunded = 0;
  std::string triggerXpBoostPowerUpCode;
  std::optional<DateTime> triggerXpBoostPowerUpUtcExpired;
  std::string gearStatBoostSetBonus;
  std::optional<DateTime> utcGearStatBoostExpired;
  void Fields(XmlFields& f);
};

// Gear that the store offers.
struct ShopGearItem {
  std::string gearCode;
  std::int32_t price = 0, itemsRemaining = 0;
  bool maxLevelReached = false;
  void Fields(XmlFields& f);
};
