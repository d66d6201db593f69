/*
 * Fetches a player's active tournaments in their expanded form.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

// The tournaments that the player entered.
class GetMyActiveTounamentsRequest final : public RouterRequest<TournamentExpandedResult> {
 public:
  // The server's call is named GetPlayerActiveTournaments, which differs from the class name;
  // search for both.
  explicit GetMyActiveTounamentsRequest(std::int32_t csUserId)
      : RouterRequest("GetPlayerActiveTournaments"), csUserId(csUserId) {}

 private:
  void AddFields(FormFields& form) const override { form.Add("csUserId", csUserId); }

  const std::int32_t csUserId;
};
