/*
 * Asks for the prizes of a shootout, and ties them to three levels of fields: distributions, the
 * prizes in each, and the items in each prize.
 */
#include "net/api/events/GetShootoutPrizesRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetShootoutPrizesRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("ShootoutId", id);
  // Left out when no section is given.
  parameters.AddIfSet("ShootoutSectionId", section);
}

void ShootoutPrize::Fields(XmlFields& f) {
  f.Attribute("Rank", rank);
  f.Attribute("Credits", credits);
  f.Attribute("Coins", coins);
  f.Attribute("BallCount", ballCount);
  f.List("Items", "e", items);
}

void ShootoutPrizeDistribution::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("Name", name);
  // The reply's BallId is kept as prizeBallId.
  f.Attribute("BallId", prizeBallId);
  f.List("Prizes", "e", prizes);
}

void ShootoutPrizes::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("ShootoutPrizes", "e", distributions);
}
