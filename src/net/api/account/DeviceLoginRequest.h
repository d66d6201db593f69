#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Asks whether name and password belong together, before the game server is asked to sign in.
class DeviceLoginRequest final : public StoreRequest<> {
 public:
  std::string username, email, password, captcha;
  std::optional<std::int32_t> attempts;

  DeviceLoginRequest() : StoreRequest("/auth/login", Access::Secure) {}

 private:
  void AddFields(FormFields& form) const override;
};
