/*
 * Asks the game server for clubs with a given recruitment option and holds one ClubLookingData for
 * each club in the reply.
 */
#pragma once
#include "clubs/ClubEnums.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct ClubLookingData {
  std::int32_t roundsPlayed = 0, ownerCsUserId = 0, csClubId = 0, maxMemberCount = 0, memberCount = 0;
  std::int32_t lookingForMembers = 0;
  // isCustomLogoImage is text too, so it has to be compared and can't be tested like a bool.
  std::string clubLevel, logoImageUrl, ownerLocation, recruitmentMessage, ownerName, name, isCustomLogoImage;
  void Fields(XmlFields& f);
};

struct GetCountryClubsLookingForPlayersResponse : BaseResponse {
  std::vector<ClubLookingData> countryClubs;
  void Fields(XmlFields& f);
};

// Nothing in the game uses it yet.
class GetCountryClubsLookingForPlayersRequest final
    : public GameServerRequest<GetCountryClubsLookingForPlayersResponse> {
 public:
  // Callers may change it until the request is sent, as it is read when the parameters are added.
  CountryClubLookingForMembers autoJoinOption = CountryClubLookingForMembers::AutoJoinEnabled;

  GetCountryClubsLookingForPlayersRequest() : GameServerRequest("GetCountryClubsLookingForPlayers") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("LookingForMembers", autoJoinOption);
  }
};
