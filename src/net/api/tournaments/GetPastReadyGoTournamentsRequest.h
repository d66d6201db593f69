/*
 * Asks the router for past ReadyGo tournaments through the base class for past-tournament queries,
 * then filters the answer by this client's platform before it is used.
 */
#pragma once
#include "net/api/tournaments/PastTournamentsRequest.h"
#include "tournaments/TournamentResults.h"

class GetPastReadyGoTournamentsRequest final : public PastTournamentsRequest<ReadyGoTournamentResult> {
 public:
  GetPastReadyGoTournamentsRequest(std::int32_t csUserId, DateRangeFilter dateRange, bool onlyPlayerEntered)
      : PastTournamentsRequest("GetPastReadyGoTournaments", csUserId, dateRange, onlyPlayerEntered) {}

 private:
  void OnResponse() override { FilterByPlatformId(response->readyGoTournamentData, RequestHelper::ClientPlatform()); }
};
