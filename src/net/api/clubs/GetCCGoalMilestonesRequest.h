/*
 * Asks the game server for the club's milestone progress, without parameters. Code that reads
 * GoalsConfig sees the new values only after OnResponse has run.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "progression/goals/GoalsConfig.h"

struct GetCCGoalMilestonesResponse : BaseResponse {
  std::int32_t currentProgress = 0, claimedMilestone = 0;
  // Kept as text and not turned into a bool.
  std::string hasPremierMembership;
  std::int64_t utcEndTime = 0;
  std::vector<GoalsConfig::ClubMilestone> milestones;
  void Fields(XmlFields& f);
};

// The milestones of the club's goals. The reply also updates `GoalsConfig`.
class GetCCGoalMilestonesRequest final : public GameServerRequest<GetCCGoalMilestonesResponse> {
 public:
  GetCCGoalMilestonesRequest() : GameServerRequest("GetCCGoalMilestones") {}

 private:
  void OnResponse(const WWWWrapper& transfer) override;
};
