#pragma once
#include "clubs/CCInvitee.h"
#include "net/transport/store/StoreRequest.h"

// The players who wait for an answer of the club, or the club for theirs.
class GetCountryClubPendingList final : public StoreRequest<std::vector<CCInvitee>> {
 public:
  GetCountryClubPendingList() : StoreRequest("/countryclub/invitations/pending", Access::Bearer) {
    replyName = "ArrayOfCCInvitee";
  }
};
