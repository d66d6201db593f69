#pragma once
#include "net/transport/GameServerRequest.h"

struct GetPlayerGoalAchievementNotificationResponse : BaseResponse {
  bool isGoalsReadyToClaim = false, isAllMilestoneGoalsComplete = false, isMilestoneReadyToClaim = false;
  bool isAchievementsReadyToClaim = false;
  void Fields(XmlFields& f);
};

// Whether something waits to be claimed.
class GetPlayerGoalAchievementNotificationReqeust final
    : public GameServerRequest<GetPlayerGoalAchievementNotificationResponse> {
 public:
  GetPlayerGoalAchievementNotificationReqeust() : GameServerRequest("GetPlayerGoalAchievementNotification") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("IncludeFte", true); }
};
