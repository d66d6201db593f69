#pragma once
#include "net/transport/GameServerRequest.h"
#include "social/inbox/ItemInboxRecords.h"

struct RedeemAchievementRewardsResponse : BaseResponse {
  std::int32_t level = 0;
  ItemInboxMessageAttachment reward;
  bool isGoalsReadyToClaim = false, isAchievementsReadyToClaim = false;
  void Fields(XmlFields& f);
};

class RedeemAchievementRewardsRequest final : public GameServerRequest<RedeemAchievementRewardsResponse> {
 public:
  std::string achievementID;

  RedeemAchievementRewardsRequest() : GameServerRequest("RedeemAchievementRewards") { isRepeatable = false; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("AchievementId", achievementID);
  }
};
