#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Checks name and password before the player signs in to the game server.
class DeviceLoginRequest final : public StoreRequest<> {
 public:
  std::string username, email, password, captcha;
  std::optional<std::int32_t> attempts;

  DeviceLoginRequest() : StoreRequest("/auth/login", Access::Secure) {}

 private:
  void AddFields(FormFields& form) const override;
};
