/*
 * Describes pieces of gear and the bonuses that they give at each level. One table ties each
 * bonus's XML attribute to its label key and its member in GearStats, and reading, scaling and
 * listing all loop over that table. GearDef reads its own fields and leaves names, descriptions
 * and the sponsor lookup to GearLogic and SponsorLogic.
 */
#include "shop/gear/GearDef.h"

#include "engine/data/XmlFields.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/SponsorLogic.h"

// A new bonus needs a member in GearStats and a row here, or it is neither read nor shown. The
// order of the rows is the order that All() hands out. The row with a null label key is still read
// from the file, but Scaled leaves it out.
static constexpr GearStats::Stat stats[] = {
    {"percentCoinEarnings", "Stat_percentCoinEarnings_Name", &GearStats::percentCoinEarnings},
    {"percentXP", "Stat_percentXp_Name", &GearStats::percentXp},
    {"puttForgiveness", "Stat_puttForgiveness_Name", &GearStats::puttForgiveness},
    {"puttPrecision", "Stat_puttPrecision_Name", &GearStats::puttPrecision},
    {"sweetSpotPutters", "Stat_sweetSpotPutters_Name", &GearStats::sweetSpotPutters},
    {"distanceDrivers", "Stat_distanceDrivers_Name", &GearStats::distanceDrivers},
    {"distanceWoods", "Stat_distanceWoods_Name", &GearStats::distanceWoods},
    {"distanceHybrids", "Stat_distanceHybrids_Name", &GearStats::distanceHybrids},
    {"distanceIrons", "Stat_distanceIrons_Name", &GearStats::distanceIrons},
    {"distanceWedges", "Stat_distanceWedges_Name", &GearStats::distanceWedges},
    {"surfacePowerRough", "Stat_surfacePowerRough_Name", &GearStats::surfacePowerRough},
    {"surfacePowerBrush", "Stat_surfacePowerBrush_Name", &GearStats::surfacePowerBrush},
    {"surfacePowerDirt", "Stat_surfacePowerDirt_Name", &GearStats::surfacePowerDirt},
    {"surfacePowerBunker", nullptr, &GearStats::surfacePowerBunker},
    {"surfacePowerSand", "Stat_surfacePowerSand_Name", &GearStats::surfacePowerSand},
    {"meterSpeedDrivers", "Stat_meterSpeedDrivers_Name", &GearStats::meterSpeedDrivers},
    {"meterSpeedHybrids", "Stat_meterSpeedHybrids_Name", &GearStats::meterSpeedHybrids},
    {"meterSpeedIrons", "Stat_meterSpeedIrons_Name", &GearStats::meterSpeedIrons},
    {"meterSpeedWedges", "Stat_meterSpeedWedges_Name", &GearStats::meterSpeedWedges},
    {"sweetSpotDrivers", "Stat_sweetSpotDrivers_Name", &GearStats::sweetSpotDrivers},
    {"sweetSpotWoods", "Stat_sweetSpotWoods_Name", &GearStats::sweetSpotWoods},
    {"sweetSpotHybrids", "Stat_sweetSpotHybrids_Name", &GearStats::sweetSpotHybrids},
    {"sweetSpotIrons", "Stat_sweetSpotIrons_Name", &GearStats::sweetSpotIrons},
    {"spinDrivers", "Stat_spinDrivers_Name", &GearStats::spinDrivers},
    {"spinWoods", "Stat_spinWoods_Name", &GearStats::spinWoods},
    {"spinHybrids", "Stat_spinHybrids_Name", &GearStats::spinHybrids},
    {"spinIrons", "Stat_spinIrons_Name", &GearStats::spinIrons},
};
// The table has static storage, so the span stays valid for the whole run.
std::span<const GearStats::Stat> GearStats::All() { return stats; }

void GearStats::Fields(XmlFields& f) {
  for (const Stat& stat : stats) f.Attribute(stat.attribute, this->*stat.value);
}
// Builds a new set of bonuses and leaves this one as it is. With a multiplier of 1.5, a bonus of
// 10 becomes 15, and a bonus that the piece doesn't have stays nullopt.
GearStats GearStats::Scaled(double multiplier) const {
  GearStats scaled;
  for (const Stat& stat : stats) {
    // The test on `value` asks whether the bonus is present, not whether it differs from zero, so
    // a bonus of 0 is kept as 0.
    if (const Value& value = this->*stat.value; value && stat.labelKey) scaled.*stat.value = *value * multiplier;
  }
  return scaled;
}

void GearDef::GearLevel::Fields(XmlFields& f) {
  f.Attribute("level", level);
  f.Element("gearStats", gearStats);
  f.List("assetUnlocks", "assetId", assetUnlocks);
}
void GearDef::Fields(XmlFields& f) {
  f.Attribute("code", code);
  f.Attribute("sponsor", sponsor);
  f.Attribute("brand", brand);
  f.Attribute("slot", slot);
  f.Attribute("upgradeable", upgradeable);
  f.Attribute("itemRarity", itemRarity);
  f.List("setBonuses", "setBonusId", setBonuses);
  f.List("levels", "gearLevel", levels);
}

std::shared_ptr<const SponsorDef> GearDef::FindSponsorDef() const { return SponsorLogic::FindSponsorDef(sponsor); }
// A piece is a wildcard if it lists the id of each set in the config. With sets A, B and C, a
// piece that lists only A and B is not one, and adding a set D to the config ends the wildcard
// status of pieces that don't list it. If the config has no sets, the result is true.
bool GearDef::IsSetBonusWildcard() const {
  return std::ranges::all_of(GearConfigRepository::Config().setBonuses, [this](const GearConfig::SetBonus& bonus) {
    return std::ranges::find(setBonuses, bonus.id) != setBonuses.end();
  });
}
std::string GearDef::DisplayName() const { return GearLogic::GearName(code); }
std::string GearDef::ShopItemDescriptionShort() const { return GearLogic::GearShopItemDescriptionShort(*this); }
std::string GearDef::ShopItemDescriptionLong() const { return GearLogic::GearShopItemDescriptionLong(*this); }
