#include "net/api/progression/SetPlayerMobileProgressionRequest.h"

#include "engine/data/Text.h"
#include "net/transport/game/RequestParameters.h"

void SetPlayerMobileProgressionRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("NewMobileProgression", Join(names, ","));
}

void SetPlayerMobileProgressionResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("MobileProgression", mobileProgression);
}
