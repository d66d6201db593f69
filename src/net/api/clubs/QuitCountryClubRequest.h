#pragma once
#include "net/transport/StoreRequest.h"

class QuitCountryClubRequest final : public StoreRequest<> {
 public:
  QuitCountryClubRequest() : StoreRequest("/countryclub/quit", Access::Bearer) {}
};
