/*
 * Fetches the active ready-go tournaments for one player. It differs from the bracket request only
 * in its call name and result type.
 */
#pragma once
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

class GetActiveReadyGoTournamentsRequest final : public RouterRequest<ReadyGoTournamentResult> {
 public:
  explicit GetActiveReadyGoTournamentsRequest(std::int32_t csUserId)
      : RouterRequest("GetActiveReadyGoTournaments"), csUserId(csUserId) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::int32_t csUserId;
};
