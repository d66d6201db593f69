#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// The base of requests that settle the stake between players. It is only paid when the game begins.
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
