/*
 * Writes the calendar query's form and filters the answer by the same client platform that was
 * sent with the query.
 */
#include "net/api/tournaments/GetTournamentCalendarRequest.h"

#include "net/transport/FormFields.h"
#include "net/transport/RequestHelper.h"

void GetTournamentCalendarRequest::AddFields(FormFields& form) const {
  form.Add("type", type);
  form.Add("csUserId", csUserId);
  form.Add("numberOfItems", numberOfItems);
  form.Add("platformId", RequestHelper::ClientPlatform());
  form.Add("swingDeviceType", swingDeviceType);
}

void GetTournamentCalendarRequest::OnResponse() {
  FilterByPlatformId(response->tournamentData, RequestHelper::ClientPlatform());
}
