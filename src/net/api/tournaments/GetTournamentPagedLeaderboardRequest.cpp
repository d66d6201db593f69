/*
 * Sends the tournament, page number and optional tier, and reads the leaderboard page that comes
 * back.
 */
#include "net/api/tournaments/GetTournamentPagedLeaderboardRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetTournamentPagedLeaderboardRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("TournamentId", tournamentId);
  // The only parameter added through AddIfSet; the other two are always sent.
  parameters.AddIfSet("TierCode", tierCode);
  parameters.Add("PageNumber", pageNumber);
}

void GetTournamentPagedLeaderboardResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("Leaderboard", leaderboard);
}
