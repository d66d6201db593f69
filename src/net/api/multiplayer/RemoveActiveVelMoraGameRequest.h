/*
 * Removes a user's active game. The constructor takes no user, so set userId before sending.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

class RemoveActiveVelMoraGameRequest final : public GameServerRequest<BaseResponse> {
 public:
  std::string userId;

  RemoveActiveVelMoraGameRequest() : GameServerRequest("RemoveActiveVelMoraGame") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("UserId", userId); }
};
