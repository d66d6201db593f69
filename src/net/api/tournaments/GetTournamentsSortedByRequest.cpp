/*
 * Writes the sorted query's criteria into the form and, once the answer is in, filters it by the
 * platform that was sent.
 */
#include "net/api/tournaments/GetTournamentsSortedByRequest.h"

#include "net/transport/FormFields.h"
#include "net/transport/RequestHelper.h"

void GetTournamentsSortedByRequest::AddFields(FormFields& form) const {
  form.Add("status", status);
  form.Add("csUserId", csUserId);
  form.Add("numberOfItems", numberOfItems);
  // The form's date field says which date to sort by, not a point in time.
  form.Add("date", sortDate);
  form.Add("ascending", ascending);
  form.Add("dateRangeFilter", dateRangeFilter);
  form.Add("platformId", RequestHelper::ClientPlatform());
  form.Add("onlyEnteredTournaments", onlyEnteredTournaments);
  form.Add("swingDeviceType", swingDeviceType);
}

void GetTournamentsSortedByRequest::OnResponse() {
  FilterByPlatformId(response->tournamentData, RequestHelper::ClientPlatform());
}
