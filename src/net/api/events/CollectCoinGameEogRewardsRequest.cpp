#include "net/api/events/CollectCoinGameEogRewardsRequest.h"

#include "net/transport/game/RequestParameters.h"

void CollectCoinGameEogRewardsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("SponsorPack", sponsorPack);
  f.Element("EogSetBonus", setBonusRewards);
}
