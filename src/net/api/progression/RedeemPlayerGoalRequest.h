#pragma once
#include "net/transport/GameServerRequest.h"

struct RedeemPlayerGoalResponse : BaseResponse {
  std::int32_t currentStars = 0;
  bool isGoalsReadyToClaim = false, isAllMilestoneGoalsComplete = false, isAchievementsReadyToClaim = false;
  void Fields(XmlFields& f);
};

class RedeemPlayerGoalRequest final : public GameServerRequest<RedeemPlayerGoalResponse> {
 public:
  std::string goalID, goalType;

  RedeemPlayerGoalRequest() : GameServerRequest("RedeemPlayerGoal") { isRepeatable = false; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
