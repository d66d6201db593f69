/*
 * Asks the game server for one numbered page of a tournament's leaderboard. The page is fixed at
 * construction, so paging on takes a new request each time.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "tournaments/PagedLeaderboard.h"

struct GetTournamentPagedLeaderboardResponse : BaseResponse {
  PagedLeaderboard leaderboard;
  void Fields(XmlFields& f);
};

class GetTournamentPagedLeaderboardRequest final : public GameServerRequest<GetTournamentPagedLeaderboardResponse> {
 public:
  /* The tier comes last because it has a default; callers that don't need one leave it out. */
  GetTournamentPagedLeaderboardRequest(std::string tournamentId, std::int32_t pageNumber, std::string tierCode = {})
      : GameServerRequest("GetTournamentPagedLeaderboard"),
        tournamentId(std::move(tournamentId)),
        pageNumber(pageNumber),
        tierCode(std::move(tierCode)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string tournamentId;
  const std::int32_t pageNumber;
  const std::string tierCode;
};
