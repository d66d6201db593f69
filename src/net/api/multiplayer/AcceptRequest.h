/*
 * Accepts a wager by giving StakeRequest the "Accept" operation name.
 */
#pragma once
#include "net/api/multiplayer/StakeRequest.h"

class AcceptRequest final : public StakeRequest {
 public:
  AcceptRequest(std::string gameId, std::int32_t credits) : StakeRequest("Accept", std::move(gameId), credits) {}
};
