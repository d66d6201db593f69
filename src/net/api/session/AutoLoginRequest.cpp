#include "net/api/session/AutoLoginRequest.h"

#include "net/transport/RequestHelper.h"
#include "net/transport/game/RequestParameters.h"

void AutoLoginRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("CNS", connectionString);
  parameters.Add("Country", country);
  parameters.Add("PlatformID", RequestHelper::EncodePlatformIdLogIn(platformId));
}
