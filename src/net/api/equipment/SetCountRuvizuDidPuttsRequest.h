/*
 * Sends the on/off setting for putts as one parameter, and expects just the basic reply.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// Sets whether putts use up the player's putting aids.
class SetCountRuvizuDidPuttsRequest final : public GameServerRequest<BaseResponse> {
 public:
  explicit SetCountRuvizuDidPuttsRequest(bool isEnabled)
      : GameServerRequest("SetCountRuvizuDidPutts"), isEnabled(isEnabled) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("CountRuvizuDidPutts", isEnabled);
  }

  // Fixed when the request is built, so another value needs a new request.
  const bool isEnabled;
};
