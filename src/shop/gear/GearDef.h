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

// What a piece of gear does for the player at one level. Each is only there when the piece has it.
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
    const char* attribute;  // in the file
    const char* labelKey;   // of its name; absent on one that nobody sees
    Value GearStats::* value;
  };
  static std::span<const Stat> All();         // in the order in which players see them
  GearStats Scaled(double multiplier) const;  // of those that can be seen
};

// A piece of clothing that helps with playing. "Gear.xml" has them all.
struct GearDef {
  struct GearLevel {
    std::int32_t level = 0;  // from 1
    std::optional<GearStats> gearStats;
    std::vector<std::string> assetUnlocks;  // wearables; for men first when there is one for each
    void Fields(XmlFields& f);
  };

  std::string code, sponsor, brand, slot;  // Headwear, Shirt, Pants, Glove or Footwear
  bool upgradeable = false;
  GearRarity itemRarity = GearRarity::Common;
  std::vector<std::string> setBonuses;  // ids of the sets that it belongs to
  std::vector<GearLevel> levels;
  void Fields(XmlFields& f);

  bool HasSponsor() const { return !sponsor.empty() && sponsor != "None"; }
  std::shared_ptr<const SponsorDef> FindSponsorDef() const;
  bool IsSetBonusWildcard() const;  // it counts towards every set
  std::string DisplayName() const;
  std::string ShopItemDescriptionShort() const;
  std::string ShopItemDescriptionLong() const;
};
