/*
 * Concedes a whole hole to another user; ConcedeRequest holds the values, this adds the operation.
 */
#pragma once
#include "net/api/multiplayer/ConcedeRequest.h"

class ConcedeHoleRequest final : public ConcedeRequest {
 public:
  ConcedeHoleRequest(std::string gameId, std::int32_t holeNumber, std::string concedeReceiverUserId)
      : ConcedeRequest("ConcedeHole", std::move(gameId), holeNumber, std::move(concedeReceiverUserId)) {}
};
