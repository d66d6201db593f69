/*
 * Concedes a putt to another user; it differs from conceding a hole by its operation name.
 */
#pragma once
#include "net/api/multiplayer/ConcedeRequest.h"

class ConcedePuttRequest final : public ConcedeRequest {
 public:
  ConcedePuttRequest(std::string gameId, std::int32_t holeNumber, std::string concedeReceiverUserId)
      : ConcedeRequest("ConcedePutt", std::move(gameId), holeNumber, std::move(concedeReceiverUserId)) {}
};
