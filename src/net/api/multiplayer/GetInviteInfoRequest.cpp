/*
 * Reads the referral count from an attribute and the names from a list.
 */
#include "net/api/multiplayer/GetInviteInfoRequest.h"

void GetInviteInfoResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("CompletedFriendReferralCount", completedFriendReferralCount);
  f.List("CompletedFriendReferralNames", "CompletedFriendReferralName", completedFriendReferralNames);
}
