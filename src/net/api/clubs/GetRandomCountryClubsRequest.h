/*
 * Calls GetRandomCountryClubs through the router. The three choices are fixed by the constructor
 * and sent as form fields, and the reply adds a list of CountryClubSearchData to the router's
 * common result.
 */
#pragma once
#include "clubs/CountryClubSearchData.h"
#include "net/transport/router/CallRouterRequest.h"

struct CountryClubSearchResult : CallRouterResult {
  std::vector<CountryClubSearchData> countryClubSearchData;
  void Fields(XmlFields& f);
};

class GetRandomCountryClubsRequest final : public RouterRequest<CountryClubSearchResult> {
 public:
  GetRandomCountryClubsRequest(CountryClubSortType sortType, bool lookingForMembersOnly, std::int32_t resultCount)
      : RouterRequest("GetRandomCountryClubs"),
        sortType(sortType),
        lookingForMembersOnly(lookingForMembersOnly),
        resultCount(resultCount) {}

 private:
  void AddFields(FormFields& form) const override;

  const CountryClubSortType sortType;
  const bool lookingForMembersOnly;
  const std::int32_t resultCount;
};
