/*
 * Asks the game server for club invitations, with no parameters of its own, and holds the reply as
 * a list. One entry type serves both directions, told apart by its type field.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/game/GameServerRequest.h"

// A player's request to join the club, or a club's invitation to the player.
struct CountryClubInvitation {
  NESTED_ENUM(Type, MemberRequest, Invitation)

  Guid invitationCode;
  // An entry whose type was not filled in reads as a request, not an invitation.
  Type type = Type::MemberRequest;
  std::string username, userID, profile, countryClub;
  std::int32_t csCountryClubId = 0;
  std::string countryClubURL, imageURL;
  bool isCancelled = false;
  std::string currentCountryClub;
  std::int32_t currentCountryClubId = 0;
  void Fields(XmlFields& f);
};

struct GetCountryClubInvitationsResponse : BaseResponse {
  std::vector<CountryClubInvitation> invitations;
  void Fields(XmlFields& f);
};

class GetCountryClubInvitationsRequest final : public GameServerRequest<GetCountryClubInvitationsResponse> {
 public:
  GetCountryClubInvitationsRequest() : GameServerRequest("GetCountryClubInvitations") {}
};
