/*
 * Fetches how many members of a club are active, as a single number.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class GetCCActivePlayerCountRequest final : public StoreRequest<std::int32_t> {
 public:
  explicit GetCCActivePlayerCountRequest(std::int32_t csClubId)
      : StoreRequest(UrlPath("/countryclub/{}/members/active", csClubId), Access::Bearer) {
    /* A bare integer has no XmlName to name the reply. */
    replyName = "int";
  }
};
