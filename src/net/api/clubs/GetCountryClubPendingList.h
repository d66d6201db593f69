#pragma once
#include "clubs/CCInvitee.h"
#include "net/transport/store/StoreRequest.h"

// Players with an open request to join the club, or an open invitation.
class GetCountryClubPendingList final : public StoreRequest<std::vector<CCInvitee>> {
 public:
  GetCountryClubPendingList() : StoreRequest("/countryclub/invitations/pending", Access::Bearer) {
    replyName = "ArrayOfCCInvitee";
  }
};
