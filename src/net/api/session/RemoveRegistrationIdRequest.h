/*
 * Sends one registration id for the server to remove. The id is moved in at construction and can't
 * change afterwards, so each id needs its own request object.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// Unregisters this device from push messages.
class RemoveRegistrationIdRequest final : public GameServerRequest<> {
 public:
  explicit RemoveRegistrationIdRequest(std::string registrationId)
      : GameServerRequest("RemoveRegistrationId"), registrationId(std::move(registrationId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("RegistrationId", registrationId);
  }

  const std::string registrationId;
};
