#pragma once
#include "net/api/progression/RewardsStatusResponse.h"
#include "net/transport/game/GameServerRequest.h"
#include "progression/goals/GoalsConfig.h"

// The last milestone claimed, for each membership.
struct ClaimedMilestones {
  std::int32_t claimedMilestone = 0, claimedPlusMilestone = 0, claimedPremierMilestone = 0;
  void Fields(XmlFields& f);
};

struct GetPlayerGoalMilestonesResponse : RewardsStatusResponse {
  std::int32_t currentStars = 0;
  bool isFte = false;
  ClaimedMilestones milestoneData;
  std::string membership;
  std::int64_t utcWeekEnd = 0;
  std::vector<GoalsConfig::Milestone> milestones;
  void Fields(XmlFields& f);
};

// The milestones of the player's goals. The reply also updates `GoalsConfig`.
class GetPlayerGoalMilestonesRequest final : public GameServerRequest<GetPlayerGoalMilestonesResponse> {
 public:
  GetPlayerGoalMilestonesRequest() : GameServerRequest("GetPlayerGoalMilestones") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
  void OnResponse(const WWWWrapper& transfer) override;
};
