#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// Nothing in the game uses it yet.
class AddRegistrationIdRequest final : public GameServerRequest<> {
 public:
  explicit AddRegistrationIdRequest(std::string registrationId)
      : GameServerRequest("AddRegistrationId"), registrationId(std::move(registrationId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("RegistrationId", registrationId);
  }

  const std::string registrationId;
};
