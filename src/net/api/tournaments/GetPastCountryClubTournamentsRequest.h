/*
 * Fetches past country club tournaments for one player within a date range. The result type is the
 * one the active request uses.
 */
#pragma once
#include "net/records/CallRouterEnums.h"
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

class GetPastCountryClubTournamentsRequest final : public RouterRequest<CountryClubTournamentResult> {
 public:
  GetPastCountryClubTournamentsRequest(std::int32_t csUserId, DateRangeFilter dateRange)
      : RouterRequest("GetPastCountryClubTournaments"), csUserId(csUserId), dateRange(dateRange) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::int32_t csUserId;
  const DateRangeFilter dateRange;
};
