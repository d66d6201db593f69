#include "net/api/tournaments/GetActiveCountryClubTournamentsRequest.h"

void GetActiveCountryClubTournamentsRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("includeFuture", includeFuture);
}
