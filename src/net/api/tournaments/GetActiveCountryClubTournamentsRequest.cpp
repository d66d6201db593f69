/*
 * Writes the player id and the choice about future tournaments.
 */
#include "net/api/tournaments/GetActiveCountryClubTournamentsRequest.h"

#include "net/transport/FormFields.h"

void GetActiveCountryClubTournamentsRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("includeFuture", includeFuture);
}
