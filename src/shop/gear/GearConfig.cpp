/*
 * Maps the gear configuration's XML to structs and stores the result for the rest of the program.
 * GearConfig::Fields is the root, and the other Fields methods describe the elements nested in it.
 * Add puts the bonus tiers and the sponsors in order before it stores the config, so code that
 * reads through Config can rely on that order.
 */
#include "shop/gear/GearConfig.h"

#include "data/Downloaded.h"
#include "engine/data/XmlFields.h"
#include "shop/gear/SponsorLogic.h"

void GearConfig::Fields(XmlFields& f) {
  f.List("brandMappings", "brand", brandMappings);
  f.Element("sponsorshipSettings", sponsorshipSettings);
  // The three cost lists share one element name, so only the name of the list tells the rarity.
  // Add doesn't sort them, and GearLogic::IsMaxedItem reads the last common cost, so their order
  // in the file matters.
  f.List("upgradeCosts", "upgradeCost", upgradeCosts);
  f.List("upgradeCostsRare", "upgradeCost", upgradeCostsRare);
  f.List("upgradeCostsEpic", "upgradeCost", upgradeCostsEpic);
  f.List("setBonuses", "setBonus", setBonuses);
  f.List("sponsorDefs", "sponsorDef", sponsorDefs);
  f.List("gearDefs", "gearDef", gearDefs);
  f.List("defaultGearItems", "defaultGearItem", defaultGear);
}
void GearConfig::BrandMappings::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("brandName", brandName);
}
void GearConfig::SponsorshipSettings::Fields(XmlFields& f) {
  f.Attribute("duration", duration);
  f.Attribute("cooldown", cooldown);
  f.Attribute("activationCost", activationCost);
  f.Attribute("proratedCostMin", proratedCostMin);
  f.Attribute("proratedCostMax", proratedCostMax);
  f.Attribute("weeklyWinResetDay", weeklyWinResetDay);
  f.Attribute("weeklyWinResetHour", weeklyWinResetHour);
  f.Attribute("apparelAppearanceCredits", apparelAppearanceCredits);
}
void GearConfig::UpgradeCost::Fields(XmlFields& f) {
  f.Attribute("level", level);
  f.Attribute("coinCost", coinCost);
  f.Attribute("cardCost", cardCost);
}
void GearConfig::SetBonus::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.List("setBonusEntries", "setBonusEntry", setBonusEntries);
}
void GearConfig::SetBonusEntry::Fields(XmlFields& f) {
  f.Attribute("levelRequirement", levelRequirement);
  f.Attribute("entryFeeRefundChance", entryFeeRefundChance);
  f.Attribute("triggerXpBoostChance", triggerXpBoostChance);
  f.Attribute("saveLostBallChance", saveLostBallChance);
  f.Attribute("bonusPackChance", bonusPackChance);
  f.Attribute("allStatsBoost", allStatsBoost);
}
void GearConfig::DefaultGear::Fields(XmlFields& f) { f.Attribute("gearCode", gearCode); }
void SponsorDef::Fields(XmlFields& f) {
  f.Attribute("index", index);
  f.Attribute("code", code);
  f.Attribute("displayName", displayName);
  f.Attribute("reputationRequired", reputationRequired);
}
std::string SponsorDef::Description() const { return SponsorLogic::SponsorDescription(code); }

const GearConfig& GearConfigRepository::Config() { return Downloaded<GearConfig>(); }
// Replaces the whole config. Pointers into the previous one, such as those from
// GearLogic::GearDefFor, are invalid afterwards and must be looked up again.
void GearConfigRepository::Add(GearConfig config) {
  for (GearConfig::SetBonus& bonus : config.setBonuses) {
    // Tiers that need 5, 3 and 4 are stored as 3, 4, 5. The sort isn't stable, so tiers with the
    // same requirement may end up in either order.
    std::ranges::sort(bonus.setBonusEntries, {}, &GearConfig::SetBonusEntry::levelRequirement);
  }
  std::ranges::sort(config.sponsorDefs, {}, &SponsorDef::reputationRequired);
  Downloaded<GearConfig>() = std::move(config);
}
