/*
 * Maps the goal milestones reply and copies its progress into the shared GoalsConfig.
 */
#include "net/api/clubs/GetCCGoalMilestonesRequest.h"

void GetCCGoalMilestonesResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("CurrentProgress", currentProgress);
  f.Attribute("ClaimedMilestone", claimedMilestone);
  f.Attribute("HasPremierMembership", hasPremierMembership);
  f.Attribute("UtcEndTime", utcEndTime);
  f.List("Milestones", "e", milestones);
}

// Each response overwrites the earlier values, so GoalsConfig holds the last one handled.
// hasPremierMembership is not copied and stays in the response.
void GetCCGoalMilestonesRequest::OnResponse(const WWWWrapper&) {
  GoalsConfig& goals = GoalsConfig::Instance();
  goals.ccCurrentStars = response->currentProgress;
  goals.ccClaimedMilestone = response->claimedMilestone;
  goals.ccUtcWeekEnd = response->utcEndTime;
  goals.ccGoalMilestones = response->milestones;
}
