/*
 * Holds one entry of the player's list of club invitations, built either from a record of the
 * loaded list or from a live event. Both constructors copy what they need, and CCLogic tells the
 * entries apart by inviteCode.
 */
#pragma once
#include "net/api/clubs/GetCountryClubInvitationsRequest.h"
#include "net/events/SocialEvents.h"

// A club's invitation to the player, or a request to join the player's club.
struct CCInvitation {
  using Type = CountryClubInvitation::Type;

  std::string clubName, ownerUsername, clubImageUrl, userId;
  Guid inviteCode;
  Type type = Type::MemberRequest;
  std::int32_t csClubId = 0;

  explicit CCInvitation(const CountryClubInvitation& invitation)
      : clubName(invitation.countryClub),
        ownerUsername(invitation.username),
        clubImageUrl(invitation.imageURL),
        userId(invitation.userID),
        inviteCode(invitation.invitationCode),
        type(invitation.type),
        csClubId(invitation.csCountryClubId) {}
  // The event fills no userId, so it stays empty here. Its type is converted by value, so both
  // enumerations must number their members alike.
  explicit CCInvitation(const CountryClubInvitationEvent& event)
      : clubName(event.countryClub),
        ownerUsername(event.username),
        clubImageUrl(event.imageUrl),
        inviteCode(event.invitationCode),
        type(Type(event.type)),
        csClubId(event.csCountryClubId) {}
};
