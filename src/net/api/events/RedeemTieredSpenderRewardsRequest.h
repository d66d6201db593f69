/*
 * Redeems the rewards of the tiered spender event, and lists them. Not repeatable, as a second
 * send could redeem again.
 */
#pragma once
#include "net/records/Reward.h"
#include "net/transport/game/GameServerRequest.h"

struct RedeemTieredSpenderRewardsResponse : BaseResponse {
  std::vector<Reward> rewards;
  void Fields(XmlFields& f);
};

class RedeemTieredSpenderRewardsRequest final : public GameServerRequest<RedeemTieredSpenderRewardsResponse> {
 public:
  RedeemTieredSpenderRewardsRequest() : GameServerRequest("RedeemTieredSpenderRewards") { isRepeatable = false; }
};
