/*
 * Writes the player id and the date range as form fields.
 */
#include "net/api/tournaments/GetPastCountryClubTournamentsRequest.h"

#include "net/transport/FormFields.h"

void GetPastCountryClubTournamentsRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("dateRange", dateRange);
}
