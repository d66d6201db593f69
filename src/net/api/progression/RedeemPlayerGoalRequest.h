#pragma once
#include "net/api/progression/RewardsStatusResponse.h"
#include "net/transport/game/GameServerRequest.h"

struct RedeemPlayerGoalResponse : RewardsStatusResponse {
  std::int32_t currentStars = 0;
  void Fields(XmlFields& f);
};

class RedeemPlayerGoalRequest final : public GameServerRequest<RedeemPlayerGoalResponse> {
 public:
  std::string goalID, goalType;

  RedeemPlayerGoalRequest() : GameServerRequest("RedeemPlayerGoal") { isRepeatable = false; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
