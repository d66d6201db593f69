/*
 * Sends the milestone's id and its claim date to mark it as viewed.
 */
#include "net/api/clubs/SetCCMilestoneViewedRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetCCMilestoneViewedRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("CountryClubMilestoneId", milestoneID);
  parameters.Add("UtcClaimDate", claimDate);
}
