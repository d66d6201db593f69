/*
 * Writes the tournament id and the user id into the info query's form.
 */
#include "net/api/tournaments/GetTournamentInfoRequest.h"

#include "net/transport/FormFields.h"

void GetTournamentInfoRequest::AddFields(FormFields& form) const {
  form.Add("tournamentId", tournamentId);
  form.Add("csUserId", csUserId);
}
