#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"
#include "progression/goals/GoalsConfig.h"

struct RedeemPlayerGoalMilestoneResponse : BaseResponse {
  std::vector<GoalsConfig::Milestone> rewards;
  void Fields(XmlFields& f);
};

class RedeemPlayerGoalMilestoneRequest final : public GameServerRequest<RedeemPlayerGoalMilestoneResponse> {
 public:
  std::int32_t milestoneStars = 0;

  RedeemPlayerGoalMilestoneRequest() : GameServerRequest("RedeemPlayerGoalMilestone") { isRepeatable = false; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("Milestone", milestoneStars);
  }
};
