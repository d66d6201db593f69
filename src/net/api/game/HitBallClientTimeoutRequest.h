#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// Reports that the player's time for a shot has run out.
class HitBallClientTimeoutRequest final : public GameServerRequest<BaseResponse> {
 public:
  explicit HitBallClientTimeoutRequest(std::string gameId)
      : GameServerRequest("HitBallClientTimeout"), gameId(std::move(gameId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("GameId", gameId); }

  const std::string gameId;
};
