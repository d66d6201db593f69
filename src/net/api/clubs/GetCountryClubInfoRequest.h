/*
 * Asks the game server for one club by its numeric id and reads the answer straight into a
 * CountryClubData.
 */
#pragma once
#include "clubs/CountryClubData.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

class GetCountryClubInfoRequest final : public GameServerRequest<CountryClubData> {
 public:
  explicit GetCountryClubInfoRequest(std::int32_t csClubId)
      : GameServerRequest("GetCountryClubInfo"), csClubId(csClubId) {}

 private:
  /* This key starts with a small c, unlike the "CsClubId" of JoinClubRequest. */
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("csClubId", csClubId); }

  const std::int32_t csClubId;
};
