#pragma once
#include "clubs/CountryClubAutoJoinData.h"
#include "net/transport/StoreRequest.h"

// Joins the club that the server finds best.
class CCAutoJoinCountryClubRequest final : public StoreRequest<CountryClubAutoJoinData> {
 public:
  CCAutoJoinCountryClubRequest() : StoreRequest("/countryclub/autojoin", Access::Bearer) {}
};
