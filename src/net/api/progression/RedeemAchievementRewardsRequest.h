#pragma once
#include "net/api/progression/RewardsStatusResponse.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"
#include "social/inbox/ItemInboxRecords.h"

struct RedeemAchievementRewardsResponse : RewardsStatusResponse {
  std::int32_t level = 0;
  ItemInboxMessageAttachment reward;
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
