/*
 * Declines a wager by giving StakeRequest the "Decline" operation name.
 */
#pragma once
#include "net/api/multiplayer/StakeRequest.h"

class DeclineRequest final : public StakeRequest {
 public:
  DeclineRequest(std::string gameId, std::int32_t credits) : StakeRequest("Decline", std::move(gameId), credits) {}
};
