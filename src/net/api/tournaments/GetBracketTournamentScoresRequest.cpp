#include "net/api/tournaments/GetBracketTournamentScoresRequest.h"

void GetBracketTournamentScoresRequest::AddFields(FormFields& form) const {
  form.Add("tournamentId", tournamentId);
  form.Add("csUserId", csUserId);
}
