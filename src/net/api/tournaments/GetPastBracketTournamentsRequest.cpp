/*
 * Uses the client's platform on both sides of the call: it is sent as a form field, then applied
 * again to the tournaments that come back.
 */
#include "net/api/tournaments/GetPastBracketTournamentsRequest.h"

#include "core/util/JexUtilities.h"
#include "net/transport/RequestHelper.h"

void GetPastBracketTournamentsRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("onlyPlayerEntered", onlyPlayerEntered);
  form.Add("dateRange", dateRange);
  form.Add("platformId", RequestHelper::EncodePlatformId(JexUtilities::GetClientPlatformId()));
}

void GetPastBracketTournamentsRequest::OnResponse() {
  FilterByPlatformId(response->bracketTournamentData,
                     RequestHelper::EncodePlatformId(JexUtilities::GetClientPlatformId()));
}
