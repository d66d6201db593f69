/*
 * Fetches active country club tournaments for one player.
 */
#pragma once
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

class GetActiveCountryClubTournamentsRequest final : public RouterRequest<CountryClubTournamentResult> {
 public:
  /* Off by default; set it before sending, as the constructor doesn't take it. */
  bool includeFuture = false;

  explicit GetActiveCountryClubTournamentsRequest(std::int32_t csUserId)
      : RouterRequest("GetActiveCountryClubTournaments"), csUserId(csUserId) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::int32_t csUserId;
};
