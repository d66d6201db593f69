#include "net/api/progression/RedeemPlayerGoalMilestoneRequest.h"

#include "net/transport/game/RequestParameters.h"

void RedeemPlayerGoalMilestoneResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("Rewards", "e", rewards);
}
