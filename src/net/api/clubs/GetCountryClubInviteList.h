/*
 * Fetches the invited friends as CCInvitee entries, with no form fields of its own.
 */
#pragma once
#include "clubs/CCInvitee.h"
#include "net/transport/store/StoreRequest.h"

// The friends whom the club invited.
class GetCountryClubInviteList final : public StoreRequest<std::vector<CCInvitee>> {
 public:
  GetCountryClubInviteList() : StoreRequest("/countryclub/invitations/friends", Access::Bearer) {
    replyName = "ArrayOfCCInvitee";
  }
};
