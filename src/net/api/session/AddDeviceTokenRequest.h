#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// Registers this device for push messages with the token of an older service. Nothing in the game uses it yet.
class AddDeviceTokenRequest final : public GameServerRequest<> {
 public:
  explicit AddDeviceTokenRequest(std::string deviceToken)
      : GameServerRequest("AddDeviceToken"), deviceToken(std::move(deviceToken)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("DeviceToken", deviceToken);
  }

  const std::string deviceToken;
};
