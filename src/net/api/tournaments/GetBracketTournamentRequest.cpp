#include "net/api/tournaments/GetBracketTournamentRequest.h"

void GetBracketTournamentRequest::AddFields(FormFields& form) const {
  form.Add("tournamentId", tournamentId);
  form.Add("csUserId", csUserId);
}
