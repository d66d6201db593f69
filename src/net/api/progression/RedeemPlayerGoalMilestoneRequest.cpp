#include "net/api/progression/RedeemPlayerGoalMilestoneRequest.h"

void RedeemPlayerGoalMilestoneResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("Rewards", "e", rewards);
}
