/*
 * Asks the router for one ReadyGo tournament on behalf of one user. Both ids are fixed at
 * construction, so another lookup needs a new request.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

class GetReadyGoTournamentRequest final : public RouterRequest<ReadyGoTournamentResult> {
 public:
  GetReadyGoTournamentRequest(Guid tournamentId, std::int32_t csUserId)
      : RouterRequest("GetReadyGoTournament"), tournamentId(tournamentId), csUserId(csUserId) {}

 private:
  void AddFields(FormFields& form) const override;

  const Guid tournamentId;
  const std::int32_t csUserId;
};
