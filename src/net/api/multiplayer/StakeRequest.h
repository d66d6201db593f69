#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// A step on the way to a wager between the players of a game. Nobody pays before the game begins.
class StakeRequest : public GameServerRequest<BaseResponse> {
 protected:
  StakeRequest(std::string operationName, std::string gameId, std::int32_t credits)
      : GameServerRequest(std::move(operationName)), gameId(std::move(gameId)), credits(credits) {}

  const char* creditsName = "Credits";

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add(creditsName, credits);
    parameters.Add("GameId", gameId);
  }

  const std::string gameId;
  const std::int32_t credits;
};
