#include "net/api/session/GetRavorerAccountStatusRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetRavorerAccountStatusRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Username", username);
  parameters.Add("Password", password);
}

void GetRavorerAccountStatusResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("Status", status);
  f.Attribute("UtcStartTime", utcStartTime);
  f.Attribute("UtcEndTime", utcEndTime);
}
