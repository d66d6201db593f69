#pragma once
#include "net/records/CallRouterEnums.h"
#include "net/transport/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

class GetPastBracketTournamentsRequest final : public RouterRequest<BracketTournamentResult> {
 public:
  GetPastBracketTournamentsRequest(std::int32_t csUserId, DateRangeFilter dateRange, bool onlyPlayerEntered)
      : RouterRequest("GetPastBracketTournaments"),
        csUserId(csUserId),
        dateRange(dateRange),
        onlyPlayerEntered(onlyPlayerEntered) {}

 private:
  void AddFields(FormFields& form) const override;
  void OnResponse() override;

  const std::int32_t csUserId;
  const DateRangeFilter dateRange;
  const bool onlyPlayerEntered;
};
