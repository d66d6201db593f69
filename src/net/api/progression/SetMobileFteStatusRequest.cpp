#include "net/api/progression/SetMobileFteStatusRequest.h"

void SetMobileFteStatusRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("MobileFteStatus", mobileFteStatus);
  parameters.Add("FteObjectivesCompleted", fteObjectivesCompleted);
  if (fteCoinCompleted) parameters.Add("CoinFteComplete", true);
}
