/*
 * Offers a stake by giving StakeRequest the "Propose" operation name.
 */
#pragma once
#include "net/api/multiplayer/StakeRequest.h"

// Offers a wager.
class ProposeRequest final : public StakeRequest {
 public:
  ProposeRequest(std::string gameId, std::int32_t credits) : StakeRequest("Propose", std::move(gameId), credits) {}
};
