/*
 * Sends a game id that is fixed at construction.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// Asks the others to end the game.
class DropGameRequest final : public GameServerRequest<BaseResponse> {
 public:
  // The operation is called "DropRequest", not after the class; DropResponseRequest sends the
  // answer to it.
  explicit DropGameRequest(std::string gameId) : GameServerRequest("DropRequest"), gameId(std::move(gameId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("GameId", gameId); }

  const std::string gameId;
};
