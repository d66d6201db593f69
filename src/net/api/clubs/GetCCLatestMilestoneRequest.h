#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "progression/goals/GoalsConfig.h"

struct GetCCLatestMilestoneResponse : BaseResponse {
  std::optional<GoalsConfig::ClaimedClubMilestone> claimedMilestone;
  void Fields(XmlFields& f);
};

// A milestone that the club has reached and the player hasn't seen.
class GetCCLatestMilestoneRequest final : public GameServerRequest<GetCCLatestMilestoneResponse> {
 public:
  GetCCLatestMilestoneRequest() : GameServerRequest("GetCCLatestMilestone") {}

 private:
  void OnResponse(const WWWWrapper& transfer) override;
};
