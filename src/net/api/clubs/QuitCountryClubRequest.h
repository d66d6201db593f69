/*
 * Takes the player out of the club, sending no club id.
 */
#pragma once
#include "net/transport/store/StoreRequest.h"

class QuitCountryClubRequest final : public StoreRequest<> {
 public:
  QuitCountryClubRequest() : StoreRequest("/countryclub/quit", Access::Bearer) {}
};
