#include "net/api/tournaments/GetTournamentInfoRequest.h"

void GetTournamentInfoRequest::AddFields(FormFields& form) const {
  form.Add("tournamentId", tournamentId);
  form.Add("csUserId", csUserId);
}
