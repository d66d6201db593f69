/*
 * Reads the id of the tournament that was found.
 */
#include "net/api/tournaments/GetHiddenTournamentRequest.h"

void GetHiddenTournamentResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("TournamentId", tournamentId);
}
