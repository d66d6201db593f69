/*
 * Answers a request to end the game, accepting or refusing it. The drop id says which request is
 * meant, and all values are fixed at construction.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

class DropResponseRequest final : public GameServerRequest<BaseResponse> {
 public:
  DropResponseRequest(std::string gameId, std::string dropId, bool dropAccepted)
      : GameServerRequest("DropResponse"),
        gameId(std::move(gameId)),
        dropId(std::move(dropId)),
        dropAccepted(dropAccepted) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string gameId, dropId;
  const bool dropAccepted;
};
