/*
 * Sends a tournament and a user to the game server and reads back a page of the leaderboard.
 */
#include "net/api/tournaments/GetTournamentPagedLeaderboardPlayerPageRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetTournamentPagedLeaderboardPlayerPageRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("TournamentId", tournamentId);
  parameters.Add("UserId", userId);
}

void GetTournamentPagedLeaderboardPlayerPageResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("Leaderboard", leaderboard);
}
