#include "net/api/tournaments/GetPastCountryClubTournamentsRequest.h"

void GetPastCountryClubTournamentsRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("dateRange", dateRange);
}
