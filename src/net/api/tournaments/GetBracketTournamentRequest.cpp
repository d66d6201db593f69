/*
 * Writes the tournament and player ids as form fields.
 */
#include "net/api/tournaments/GetBracketTournamentRequest.h"

#include "net/transport/FormFields.h"

void GetBracketTournamentRequest::AddFields(FormFields& form) const {
  form.Add("tournamentId", tournamentId);
  form.Add("csUserId", csUserId);
}
