/*
 * Asks the game server for the members of one club. The id given at construction goes out as a
 * parameter, and the reply holds one record per member.
 */
#pragma once
#include "clubs/CountryClubMemberData.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct GetCountryClubMembersResponse : BaseResponse {
  std::vector<CountryClubMemberData> countryClubMembers;
  void Fields(XmlFields& f);
};

class GetCountryClubMembersRequest final : public GameServerRequest<GetCountryClubMembersResponse> {
 public:
  explicit GetCountryClubMembersRequest(std::int32_t csClubId)
      : GameServerRequest("GetCountryClubMembers"), csClubId(csClubId) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("csClubId", csClubId); }

  /* Const, so each club needs its own request. */
  const std::int32_t csClubId;
};
