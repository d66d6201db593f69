/*
 * Fetches past bracket tournaments from the store service instead of the call router. The filters
 * travel in the URL's query.
 */
#pragma once
#include "net/records/CallRouterEnums.h"
#include "net/transport/store/StoreRequest.h"
#include "tournaments/ReadyGoTournamentData.h"

class UriQueryBuilder;

class GetPastBracketTournamentsSimpleRequest final
    : public StoreRequest<std::vector<std::shared_ptr<BracketTournamentData>>> {
 public:
  /* Takes no player id, unlike the router requests; access is by bearer token. */
  GetPastBracketTournamentsSimpleRequest(DateRangeFilter dateRange, bool onlyPlayerEntered)
      : StoreRequest("/tournaments/brackets/past", Access::Bearer),
        dateRange(dateRange),
        onlyPlayerEntered(onlyPlayerEntered) {
    replyName = "ArrayOfBracketListTourney";
  }

  void AddQuery(UriQueryBuilder& query) const override;

 private:
  const DateRangeFilter dateRange;
  const bool onlyPlayerEntered;
};
