#pragma once
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/data/Enumeration.h"

class XmlFields;
struct SponsorDef;

ENUM(GearRarity, Common, Rare, Epic)

// The bonuses of a piece of gear at one level. Bonuses that the piece doesn't have are nullopt.
struct GearStats {
  using Value = std::optional<double>;
  Value percentCoinEarnings, percentXp;
  Value puttForgiveness, puttPrecision, sweetSpotPutters;
  Value distanceDrivers, distanceWoods, distanceHybrids, distanceIrons, distanceWedges;
  Value surfacePowerRough, surfacePowerBrush, surfacePowerDirt, surfacePowerBunker, surfacePowerSand;
  Value meterSpeedDrivers, meterSpeedHybrids, meterSpeedIrons, meterSpeedWedges;
  Value sweetSpotDrivers, sweetSpotWoods, sweetSpotHybrids, sweetSpotIrons;
  Value spinDrivers, spinWoods, spinHybrids, spinIrons;
  void Fields(XmlFields& f);

  struct Stat {
    const char* attribute;  // name in the file
    const char* labelKey;   // string key of the label; null: hidden from players
    Value GearStats::* value;
  };
  static std::span<const Stat> All();         // in display order
  GearStats Scaled(double multiplier) const;  // without the hidden ones
};

// A piece of clothing with bonuses, from "Gear.xml".
struct GearDef {
  struct GearLevel {
    std::int32_t level = 0;  // from 1
    std::optional<GearStats> gearStats;
    std::vector<std::string> assetUnlocks;  // wearable ids; if there are two, the men's is first
    void Fields(XmlFields& f);
  };

  std::string code, sponsor, brand, slot;  // slot: Headwear, Shirt, Pants, Glove or Footwear
  bool upgradeable = false;
  GearRarity itemRarity = GearRarity::Common;
  std::vector<std::string> setBonuses;  // ids of the sets that it belongs to
  std::vector<GearLevel> levels;
  void Fields(XmlFields& f);

  bool HasSponsor() const { return !sponsor.empty() && sponsor != "None"; }
  std::shared_ptr<const SponsorDef> FindSponsorDef() const;
  bool IsSetBonusWildcard() const;  // counts towards every set
  std::string DisplayName() const;
  std::string ShopItemDescriptionShort() const;
  std::string ShopItemDescriptionLong() const;
};
