#include "net/api/tournaments/GetHiddenTournamentRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetHiddenTournamentResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("TournamentId", tournamentId);
}
