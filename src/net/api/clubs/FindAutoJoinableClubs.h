#pragma once
#include "clubs/CountryClubAutoJoinData.h"
#include "net/transport/store/StoreRequest.h"

// Some clubs that take everybody.
class FindAutoJoinableClubs final : public StoreRequest<std::vector<CountryClubAutoJoinData>> {
 public:
  FindAutoJoinableClubs() : StoreRequest("/countryclubs/findautojoin?sampleSize=20", Access::Bearer) {
    replyName = "ArrayOfCountryClubData";
  }
};
