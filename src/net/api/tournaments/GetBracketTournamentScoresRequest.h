/*
 * Fetches the scores of one bracket tournament. It takes the same two ids as
 * GetBracketTournamentRequest but has its own result type.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/brackets/BracketScores.h"

class GetBracketTournamentScoresRequest final : public RouterRequest<BracketTournamentScoresResult> {
 public:
  GetBracketTournamentScoresRequest(Guid tournamentId, std::int32_t csUserId)
      : RouterRequest("GetBracketTournamentScores"), tournamentId(tournamentId), csUserId(csUserId) {}

 private:
  void AddFields(FormFields& form) const override;

  const Guid tournamentId;
  const std::int32_t csUserId;
};
