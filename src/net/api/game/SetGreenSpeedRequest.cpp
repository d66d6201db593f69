#include "net/api/game/SetGreenSpeedRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetGreenSpeedRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("CourseSetup_String_GreenSpeed", greenSpeed);
  parameters.Add("GameId", gameId);
}

void SetGreenSpeedResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("GreenSpeed", greenSpeed);
}
