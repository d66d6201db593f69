/*
 * Redeems a referral code for its bonuses.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

class AwardReferralBonusesRequest final : public GameServerRequest<BaseResponse> {
 public:
  explicit AwardReferralBonusesRequest(std::string referralCode)
      : GameServerRequest("AwardReferralBonuses"), referralCode(std::move(referralCode)) {
    /* Granting a bonus isn't a plain lookup: a repeat would ask for the same award again, so the
       request is marked as not repeatable. */
    isRepeatable = false;
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("Code", referralCode); }

  const std::string referralCode;
};
