/*
 * Asks the server to forget a device token. The token is fixed at construction and sent as the
 * only parameter this class adds; no special reply type is declared.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// Nothing in the game uses it yet.
class RemoveDeviceTokenRequest final : public GameServerRequest<> {
 public:
  explicit RemoveDeviceTokenRequest(std::string deviceToken)
      : GameServerRequest("RemoveDeviceToken"), deviceToken(std::move(deviceToken)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("DeviceToken", deviceToken);
  }

  const std::string deviceToken;
};
