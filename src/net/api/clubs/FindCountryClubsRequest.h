/*
 * Searches for clubs with filters that callers set as public fields before sending.
 */
#pragma once
#include "clubs/CountryClubSearchData.h"
#include "net/transport/store/StoreRequest.h"

class FindCountryClubsRequest final : public StoreRequest<std::vector<CountryClubSearchData>> {
 public:
  std::string name, country;
  CountryClubSortType sort = CountryClubSortType::TotalMembers;
  bool membersOnly = false;
  /* Passed on as it stands, so 0 goes out unless the caller sets it. */
  std::int32_t count = 0;

  /* The base gets an empty path because GetUrlPath supplies the real one. */
  FindCountryClubsRequest() : StoreRequest("", Access::Bearer) { replyName = "ArrayOfCountryClubData"; }

  std::string GetUrlPath() const override;
};
