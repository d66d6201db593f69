#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"
#include "social/inbox/ItemInboxRecords.h"

struct PeriodRewards {
  std::int32_t calendarPeriod = 0;
  std::vector<ItemInboxMessageAttachment> rewards;
  void Fields(XmlFields& f);
};

struct RedeemLoginCalendarRewardsResponse : BaseResponse {
  std::vector<PeriodRewards> periodRewards;
  void Fields(XmlFields& f);
};

class RedeemLoginCalendarRewardsRequest final : public GameServerRequest<RedeemLoginCalendarRewardsResponse> {
 public:
  std::string code;

  RedeemLoginCalendarRewardsRequest() : GameServerRequest("RedeemLoginCalendarRewards") { isRepeatable = false; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("Code", code); }
};
