/*
 * Asks the router for information on one tournament for one user. The id is a string here, not a
 * Guid, and is moved into the request.
 */
#pragma once
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

class GetTournamentInfoRequest final : public RouterRequest<TournamentResult> {
 public:
  GetTournamentInfoRequest(std::string tournamentId, std::int32_t csUserId)
      : RouterRequest("GetTournamentInfo"), tournamentId(std::move(tournamentId)), csUserId(csUserId) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::string tournamentId;
  const std::int32_t csUserId;
};
