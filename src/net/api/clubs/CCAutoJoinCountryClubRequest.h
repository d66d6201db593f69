/*
 * Joins a club without naming one, and converts the reply from its own XML type to
 * CountryClubData.
 */
#pragma once
#include "clubs/CountryClubAutoJoinData.h"
#include "net/transport/store/StoreRequest.h"

// Joins the club that the server finds best.
class CCAutoJoinCountryClubRequest final : public StoreRequest<> {
 public:
  // Stays null if the reply can't be parsed.
  std::shared_ptr<CountryClubData> response;

  CCAutoJoinCountryClubRequest() : StoreRequest("/countryclub/autojoin", Access::Bearer) {}

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) override {
    const auto joined = ParseXmlResponse<CountryClubAutoJoinData>(transfer, nullptr);
    if (joined) response = std::make_shared<CountryClubData>(joined->ConvertToCCData());
  }
};
