#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Gives back the account of a device: by a new address and password, or by a provider that knows the player.
class RecoverDeviceRequest final : public StoreRequest<> {
 public:
  std::string deviceId, captcha, email, newPassword, provider, providerApp, providerToken;
  std::optional<bool> subscribeMarketing;

  RecoverDeviceRequest() : StoreRequest("/user/recoverdevice", Access::Bearer) {}

 private:
  void AddFields(FormFields& form) const override;
};
