/*
 * Fetches one bracket tournament as seen for one player. The reply uses the same result type as
 * the list of active brackets.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

class GetBracketTournamentRequest final : public RouterRequest<BracketTournamentResult> {
 public:
  GetBracketTournamentRequest(Guid tournamentId, std::int32_t csUserId)
      : RouterRequest("GetBracketTournament"), tournamentId(tournamentId), csUserId(csUserId) {}

 private:
  void AddFields(FormFields& form) const override;

  const Guid tournamentId;
  const std::int32_t csUserId;
};
