/*
 * Packs the user ids into one parameter and reads a list of results.
 */
#include "net/api/multiplayer/GetMultiPlayerResultsRequest.h"

#include "engine/data/Text.h"
#include "net/transport/game/RequestParameters.h"

void GetMultiPlayerResultsRequest::AddRequestParameters(RequestParameters& parameters) const {
  // Ids "7" and "9" are sent as "7;9".
  parameters.Add("UserIds", Join(userIds, ";"));
}

void GetMultiPlayerResultsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("MultiPlayerResults", "e", multiPlayerResults);
}
