#include "net/api/clubs/GetCCLatestMilestoneRequest.h"

void GetCCLatestMilestoneResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("ClaimedCountryClubMilestone", claimedMilestone);
}

void GetCCLatestMilestoneRequest::OnResponse(const WWWWrapper&) {
  if (response->claimedMilestone) GoalsConfig::Instance().lastClaimedCCMilestone = response->claimedMilestone;
}
