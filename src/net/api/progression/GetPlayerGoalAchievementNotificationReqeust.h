#pragma once
#include "net/api/progression/RewardsStatusResponse.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// Whether the player has rewards to claim.
class GetPlayerGoalAchievementNotificationReqeust final : public GameServerRequest<RewardsStatusResponse> {
 public:
  GetPlayerGoalAchievementNotificationReqeust() : GameServerRequest("GetPlayerGoalAchievementNotification") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("IncludeFte", true); }
};
