/*
 * Asks the game server whether a club is looking for members, and with what message. The club id
 * goes out as a parameter, and the answer comes back as an enum and a text.
 */
#pragma once
#include "clubs/ClubEnums.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct GetCountryClubLookingForMembersResponse : BaseResponse {
  /* Also None before a reply has filled it. */
  CountryClubLookingForMembers lookingForMembers = CountryClubLookingForMembers::None;
  std::string recruitmentMessage;
  void Fields(XmlFields& f);
};

class GetCountryClubLookingForMembersRequest final : public GameServerRequest<GetCountryClubLookingForMembersResponse> {
 public:
  explicit GetCountryClubLookingForMembersRequest(std::int32_t clubId)
      : GameServerRequest("GetCountryClubLookingForMembers"), clubId(clubId) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("CsClubId", clubId); }

  const std::int32_t clubId;
};
