#pragma once
#include "net/records/CallRouterEnums.h"
#include "net/transport/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

class GetPastReadyGoTournamentsRequest final : public RouterRequest<ReadyGoTournamentResult> {
 public:
  GetPastReadyGoTournamentsRequest(std::int32_t csUserId, DateRangeFilter dateRange, bool onlyPlayerEntered)
      : RouterRequest("GetPastReadyGoTournaments"),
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
