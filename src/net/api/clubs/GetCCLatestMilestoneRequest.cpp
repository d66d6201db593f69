/*
 * Maps the claimed milestone, which may be absent, and hands it to the shared GoalsConfig.
 */
#include "net/api/clubs/GetCCLatestMilestoneRequest.h"

void GetCCLatestMilestoneResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("ClaimedCountryClubMilestone", claimedMilestone);
}

void GetCCLatestMilestoneRequest::OnResponse(const WWWWrapper&) {
  // Without a milestone, an earlier one that is still pending stays untouched.
  if (!response->claimedMilestone) return;
  GoalsConfig::Instance().pendingClaimedCCMilestone = true;
  GoalsConfig::Instance().lastClaimedCCMilestone = response->claimedMilestone;
}
