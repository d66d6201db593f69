/*
 * Fetches the active bracket tournaments for one player. The platform is not an argument, because
 * AddFields looks it up itself.
 */
#pragma once
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

class GetActiveBracketTournamentsRequest final : public RouterRequest<BracketTournamentResult> {
 public:
  explicit GetActiveBracketTournamentsRequest(std::int32_t csUserId)
      : RouterRequest("GetActiveBracketTournaments"), csUserId(csUserId) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::int32_t csUserId;
};
