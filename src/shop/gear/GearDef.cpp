#include "shop/gear/GearDef.h"

#include "engine/data/XmlFields.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/SponsorLogic.h"

static constexpr GearDef::GearStats::Stat stats[] = {
    {"percentCoinEarnings", "Stat_percentCoinEarnings_Name", &GearDef::GearStats::percentCoinEarnings},
    {"percentXP", "Stat_percentXp_Name", &GearDef::GearStats::percentXp},
    {"puttForgiveness", "Stat_puttForgiveness_Name", &GearDef::GearStats::puttForgiveness},
    {"puttPrecision", "Stat_puttPrecision_Name", &GearDef::GearStats::puttPrecision},
    {"sweetSpotPutters", "Stat_sweetSpotPutters_Name", &GearDef::GearStats::sweetSpotPutters},
    {"distanceDrivers", "Stat_distanceDrivers_Name", &GearDef::GearStats::distanceDrivers},
    {"distanceWoods", "Stat_distanceWoods_Name", &GearDef::GearStats::distanceWoods},
    {"distanceHybrids", "Stat_distanceHybrids_Name", &GearDef::GearStats::distanceHybrids},
    {"distanceIrons", "Stat_distanceIrons_Name", &GearDef::GearStats::distanceIrons},
    {"distanceWedges", "Stat_distanceWedges_Name", &GearDef::GearStats::distanceWedges},
    {"surfacePowerRough", "Stat_surfacePowerRough_Name", &GearDef::GearStats::surfacePowerRough},
    {"surfacePowerBrush", "Stat_surfacePowerBrush_Name", &GearDef::GearStats::surfacePowerBrush},
    {"surfacePowerDirt", "Stat_surfacePowerDirt_Name", &GearDef::GearStats::surfacePowerDirt},
    {"surfacePowerBunker", nullptr, &GearDef::GearStats::surfacePowerBunker},
    {"surfacePowerSand", "Stat_surfacePowerSand_Name", &GearDef::GearStats::surfacePowerSand},
    {"meterSpeedDrivers", "Stat_meterSpeedDrivers_Name", &GearDef::GearStats::meterSpeedDrivers},
    {"meterSpeedHybrids", "Stat_meterSpeedHybrids_Name", &GearDef::GearStats::meterSpeedHybrids},
    {"meterSpeedIrons", "Stat_meterSpeedIrons_Name", &GearDef::GearStats::meterSpeedIrons},
    {"meterSpeedWedges", "Stat_meterSpeedWedges_Name", &GearDef::GearStats::meterSpeedWedges},
    {"sweetSpotDrivers", "Stat_sweetSpotDrivers_Name", &GearDef::GearStats::sweetSpotDrivers},
    {"sweetSpotWoods", "Stat_sweetSpotWoods_Name", &GearDef::GearStats::sweetSpotWoods},
    {"sweetSpotHybrids", "Stat_sweetSpotHybrids_Name", &GearDef::GearStats::sweetSpotHybrids},
    {"sweetSpotIrons", "Stat_sweetSpotIrons_Name", &GearDef::GearStats::sweetSpotIrons},
    {"spinDrivers", "Stat_spinDrivers_Name", &GearDef::GearStats::spinDrivers},
    {"spinWoods", "Stat_spinWoods_Name", &GearDef::GearStats::spinWoods},
    {"spinHybrids", "Stat_spinHybrids_Name", &GearDef::GearStats::spinHybrids},
    {"spinIrons", "Stat_spinIrons_Name", &GearDef::GearStats::spinIrons},
};
std::span<const GearDef::GearStats::Stat> GearDef::GearStats::All() { return stats; }

void GearDef::GearStats::Fields(XmlFields& f) {
  for (const Stat& stat : stats) f.Attribute(stat.attribute, this->*stat.value);
}
GearDef::GearStats GearDef::GearStats::Scaled(double multiplier) const {
  GearStats scaled;
  for (const Stat& stat : stats) {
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
bool GearDef::IsSetBonusWildcard() const {
  return std::ranges::all_of(GearConfigRepository::Config().setBonuses, [this](const GearConfig::SetBonus& bonus) {
    return std::ranges::find(setBonuses, bonus.id) != setBonuses.end();
  });
}
std::string GearDef::DisplayName() const { return GearLogic::GearName(code); }
std::string GearDef::ShopItemDescriptionShort() const { return GearLogic::GearShopItemDescriptionShort(*this); }
std::string GearDef::ShopItemDescriptionLong() const { return GearLogic::GearShopItemDescriptionLong(*this); }
