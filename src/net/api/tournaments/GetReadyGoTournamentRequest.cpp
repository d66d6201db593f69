/*
 * Writes the tournament id and the user id into a single-tournament query.
 */
#include "net/api/tournaments/GetReadyGoTournamentRequest.h"

#include "net/transport/FormFields.h"

void GetReadyGoTournamentRequest::AddFields(FormFields& form) const {
  form.Add("tournamentId", tournamentId);
  form.Add("csUserId", csUserId);
}
