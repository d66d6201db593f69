/*
 * Names the operation and passes the game id and credits to StakeRequest, which stores them.
 */
#pragma once
#include "net/api/multiplayer/StakeRequest.h"

class SetSkinValuePerHoleRequest final : public StakeRequest {
 public:
  SetSkinValuePerHoleRequest(std::string gameId, std::int32_t credits)
      : StakeRequest("SetSkinValuePerHole", std::move(gameId), credits) {}
};
