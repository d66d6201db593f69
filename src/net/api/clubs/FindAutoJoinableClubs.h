/*
 * Fetches a sample of clubs open to auto-join; the sample size is fixed in the path's query.
 */
#pragma once
#include "clubs/CountryClubAutoJoinData.h"
#include "net/transport/store/StoreRequest.h"

// Up to 20 clubs that accept any player.
class FindAutoJoinableClubs final : public StoreRequest<std::vector<CountryClubAutoJoinData>> {
 public:
  FindAutoJoinableClubs() : StoreRequest("/countryclubs/findautojoin?sampleSize=20", Access::Bearer) {
    replyName = "ArrayOfCountryClubData";
  }
};
