#include "net/api/progression/RedeemPlayerGoalRequest.h"

#include "net/transport/game/RequestParameters.h"

void RedeemPlayerGoalRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("IncludeFte", true);
  parameters.Add("GoalId", goalID);
  parameters.Add("GoalName", goalType);
}

void RedeemPlayerGoalResponse::Fields(XmlFields& f) {
  RewardsStatusResponse::Fields(f);
  f.Attribute("CurrentProgress", currentStars);
}
