/*
 * Turns the chosen bag, ball and clubs into text parameters, and ties the returned clubs to
 * clubItems.
 */
#include "net/api/equipment/SaveBagRequest.h"

#include "engine/data/Text.h"
#include "net/transport/game/RequestParameters.h"

void SaveBagRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("BagId", bagId);
  parameters.Add("BallId", ballId);
  // Two ids "a" and "b" go out as "a;b", so an id can't contain a semicolon.
  parameters.Add("ClubIds", Join(clubIds, ";"));
  parameters.Add("ReplaceClubIds", Join(replacementIds, ";"));
  // 0 goes out as empty text, 2 as "2".
  parameters.Add("BagSetNumber", bagSetNumber ? std::to_string(bagSetNumber) : std::string());
}

void SaveBagResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("ClubIds", "e", clubItems);
}
