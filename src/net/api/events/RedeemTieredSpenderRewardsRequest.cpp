/*
 * Ties the reply's TieredSpenderEventRedeemedRewards list to rewards.
 */
#include "net/api/events/RedeemTieredSpenderRewardsRequest.h"

void RedeemTieredSpenderRewardsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("TieredSpenderEventRedeemedRewards", "e", rewards);
}
