/*
 * Builds the form for a query about past ReadyGo tournaments and, once the answer is in, filters
 * its list by this client's platform. Both steps encode the platform id the same way.
 */
#include "net/api/tournaments/GetPastReadyGoTournamentsRequest.h"

#include "core/util/JexUtilities.h"
#include "net/transport/RequestHelper.h"

void GetPastReadyGoTournamentsRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("onlyPlayerEntered", onlyPlayerEntered);
  form.Add("dateRange", dateRange);
  form.Add("platformId", RequestHelper::EncodePlatformId(JexUtilities::GetClientPlatformId()));
}

void GetPastReadyGoTournamentsRequest::OnResponse() {
  FilterByPlatformId(response->readyGoTournamentData,
                     RequestHelper::EncodePlatformId(JexUtilities::GetClientPlatformId()));
}
