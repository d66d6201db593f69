#include "net/api/multiplayer/GetMultiPlayerResultsRequest.h"

#include "engine/data/Text.h"

void GetMultiPlayerResultsRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("UserIds", Join(userIds, ";"));
}

void MultiPlayerStatData::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("Wins", wins);
  f.Attribute("Losses", losses);
  f.Attribute("Draws", draws);
}

void GetMultiPlayerResultsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("MultiPlayerResults", "e", multiPlayerResults);
}
