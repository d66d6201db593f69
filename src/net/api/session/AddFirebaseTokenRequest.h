#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// Registers this device for push messages.
class AddFirebaseTokenRequest final : public GameServerRequest<> {
 public:
  explicit AddFirebaseTokenRequest(std::string token)
      : GameServerRequest("AddFirebaseToken"), token(std::move(token)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("Token", token); }

  const std::string token;
};
