/*
 * Accepts a skins challenge through StakeRequest, with its own name for the credits.
 */
#pragma once
#include "net/api/multiplayer/StakeRequest.h"

class AcceptSkinsChallengeRequest final : public StakeRequest {
 public:
  AcceptSkinsChallengeRequest(std::string gameId, std::int32_t credits)
      : StakeRequest("AcceptSkinsChallenge", std::move(gameId), credits) {
    /* Matches the parameter name in AddRequestParameters. */
    creditsName = "CreditsNeededToPlay";
  }
};
