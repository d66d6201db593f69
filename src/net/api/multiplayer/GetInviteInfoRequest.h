/*
 * Fetches how many friends completed a referral, and their names.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

struct GetInviteInfoResponse : BaseResponse {
  std::int32_t completedFriendReferralCount = 0;
  std::vector<std::string> completedFriendReferralNames;
  void Fields(XmlFields& f);
};

// Friends who joined through an invitation.
class GetInviteInfoRequest final : public GameServerRequest<GetInviteInfoResponse> {
 public:
  // The operation says "InvitationInfo", whereas the class says "InviteInfo".
  GetInviteInfoRequest() : GameServerRequest("GetInvitationInfo") {}
};
