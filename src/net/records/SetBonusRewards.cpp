/*
 * Maps set bonuses and shop gear to XML; the bonus pack is a nested element and the remaining
 * fields are attributes.
 */
#include "net/records/SetBonusRewards.h"

void SetBonusRewards::Fields(XmlFields& f) {
  f.Element("BonusPack", bonusPack);
  f.Attribute("EntryFeeRefunded", entryFeeRefunded);
  f.Attribute("TriggerXpBoostPowerUpCode", triggerXpBoostPowerUpCode);
  // Both expiry dates are passed without a Unix milliseconds wrapper, so their wire form is
  // DateTime's own.
  f.Attribute("TriggerXpBoostPowerUpUtcExpired", triggerXpBoostPowerUpUtcExpired);
  f.Attribute("GearStatBoostSetBonus", gearStatBoostSetBonus);
  f.Attribute("UtcGearStatBoostExpired", utcGearStatBoostExpired);
}

void ShopGearItem::Fields(XmlFields& f) {
  f.Attribute("GearCode", gearCode);
  f.Attribute("Price", price);
  f.Attribute("ItemsRemaining", itemsRemaining);
  f.Attribute("MaxLevelReached", maxLevelReached);
}
