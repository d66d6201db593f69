/*
 * Writes the ids that select the tournament and the player.
 */
#include "net/api/tournaments/GetBracketTournamentScoresRequest.h"

#include "net/transport/FormFields.h"

void GetBracketTournamentScoresRequest::AddFields(FormFields& form) const {
  form.Add("tournamentId", tournamentId);
  form.Add("csUserId", csUserId);
}
