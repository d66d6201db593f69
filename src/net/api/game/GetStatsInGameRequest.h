#pragma once
#include "net/transport/GameServerRequest.h"

// Everybody's figures in a game that is going on.
class GetStatsInGameRequest final : public GameServerRequest<> {
 public:
  bool useCoinGameEogFlow = true;

  explicit GetStatsInGameRequest(std::string gameId) : GameServerRequest("GetStatsInGame"), gameId(std::move(gameId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("GameId", gameId);
    parameters.Add("UseCoinGameEogFlow", useCoinGameEogFlow);
  }

  const std::string gameId;
};
