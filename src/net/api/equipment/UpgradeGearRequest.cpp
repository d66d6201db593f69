/*
 * Ties the upgrade reply to its fields; the Coins attribute goes to coinBalance.
 */
#include "net/api/equipment/UpgradeGearRequest.h"

void UpgradeGearResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("GearCode", gearCode);
  f.Attribute("GearLevel", gearLevel);
  f.Attribute("GearCardCount", gearCardCount);
  f.Attribute("Coins", coinBalance);
}
