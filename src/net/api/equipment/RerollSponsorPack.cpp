/*
 * Ties the reroll reply to its fields: the new pack, the roll count, the cost and the coins.
 */
#include "net/api/equipment/RerollSponsorPack.h"

void RerollSponsorPackResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("SponsorPack", sponsorPack);
  f.Attribute("SponsorPackRollCount", sponsorPackRollCount);
  f.Attribute("ReRollCost", reRollCost);
  f.Attribute("Coins", coins);
}
