#pragma once
#include "net/api/progression/RewardsStatusResponse.h"
#include "net/transport/game/GameServerRequest.h"
#include "social/inbox/ItemInboxRecords.h"

struct RedeemedLevel {
  std::int32_t level = 0;
  ItemInboxMessageAttachment reward;
  void Fields(XmlFields& f);
};

struct RedeemedAchievement {
  std::string id;
  std::vector<RedeemedLevel> levels;
  void Fields(XmlFields& f);
};

struct RedeemAllAchievementRewardsResponse : RewardsStatusResponse {
  std::vector<RedeemedAchievement> redeemedAchievements;
  void Fields(XmlFields& f);
};

class RedeemAllAchievementRewardsRequest final : public GameServerRequest<RedeemAllAchievementRewardsResponse> {
 public:
  RedeemAllAchievementRewardsRequest() : GameServerRequest("RedeemAllAchievementRewards") { isRepeatable = false; }
};
