/*
 * Asks for a leaderboard page by user instead of by page number, so the caller needn't know the
 * player's position. The answer has the same PagedLeaderboard type as the request by number.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "tournaments/PagedLeaderboard.h"

struct GetTournamentPagedLeaderboardPlayerPageResponse : BaseResponse {
  PagedLeaderboard leaderboard;
  void Fields(XmlFields& f);
};

class GetTournamentPagedLeaderboardPlayerPageRequest final
    : public GameServerRequest<GetTournamentPagedLeaderboardPlayerPageResponse> {
 public:
  GetTournamentPagedLeaderboardPlayerPageRequest(std::string tournamentId, std::string userId)
      : GameServerRequest("GetTournamentPagedLeaderboardPlayerPage"),
        tournamentId(std::move(tournamentId)),
        userId(std::move(userId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string tournamentId, userId;
};
