#include "net/api/progression/SetFteStatusRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetFteStatusRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("FteStatus", fteStatus);
  parameters.Add("FteObjectivesCompleted", fteObjectivesCompleted);
}
