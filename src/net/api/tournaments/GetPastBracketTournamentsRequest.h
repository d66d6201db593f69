/*
 * Fetches past bracket tournaments within a date range. The base class takes all the arguments;
 * this class adds only the platform filter on the reply.
 */
#pragma once
#include "net/api/tournaments/PastTournamentsRequest.h"
#include "tournaments/TournamentResults.h"

// Nothing in the game uses it yet.
class GetPastBracketTournamentsRequest final : public PastTournamentsRequest<BracketTournamentResult> {
 public:
  GetPastBracketTournamentsRequest(std::int32_t csUserId, DateRangeFilter dateRange, bool onlyPlayerEntered)
      : PastTournamentsRequest("GetPastBracketTournaments", csUserId, dateRange, onlyPlayerEntered) {}

 private:
  void OnResponse() override { FilterByPlatformId(response->bracketTournamentData, RequestHelper::ClientPlatform()); }
};
