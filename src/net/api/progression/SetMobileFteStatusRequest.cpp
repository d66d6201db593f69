#include "net/api/progression/SetMobileFteStatusRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetMobileFteStatusRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("MobileFteStatus", mobileFteStatus);
  parameters.Add("FteObjectivesCompleted", fteObjectivesCompleted);
  if (fteCoinCompleted) parameters.Add("CoinFteComplete", true);
}
