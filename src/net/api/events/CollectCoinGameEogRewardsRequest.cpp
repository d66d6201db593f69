/*
 * Ties the two reward elements, SponsorPack and EogSetBonus, to optional fields.
 */
#include "net/api/events/CollectCoinGameEogRewardsRequest.h"

void CollectCoinGameEogRewardsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("SponsorPack", sponsorPack);
  f.Element("EogSetBonus", setBonusRewards);
}
