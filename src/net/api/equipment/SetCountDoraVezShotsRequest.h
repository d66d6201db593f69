/*
 * Sends a single on/off setting to the game server, and expects just the basic reply.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// Sets whether shots use up the player's shot aids.
class SetCountDoraVezShotsRequest final : public GameServerRequest<BaseResponse> {
 public:
  explicit SetCountDoraVezShotsRequest(bool isEnabled)
      : GameServerRequest("SetCountDoraVezShots"), isEnabled(isEnabled) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("CountDoraVezShots", isEnabled);
  }

  // Fixed when the request is built, so another value needs a new request.
  const bool isEnabled;
};
