/*
 * Switches the use of the speed-up boost on the green by itself, without choosing a boost type as
 * SetCountSpeedUpBoostRequest does.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// Nothing in the game uses it yet.
class SetUseSpeedUpBoostOnGreenRequest final : public GameServerRequest<BaseResponse> {
 public:
  explicit SetUseSpeedUpBoostOnGreenRequest(bool isEnabled)
      : GameServerRequest("SetUseSpeedUpBoostOnGreen"), isEnabled(isEnabled) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("UseSpeedUpBoostOnGreen", isEnabled);
  }

  // Fixed when the request is built.
  const bool isEnabled;
};
