#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Restores the account of a device, with a new e-mail address and password or through an identity provider.
class RecoverDeviceRequest final : public StoreRequest<> {
 public:
  std::string deviceId, captcha, email, newPassword, provider, providerApp, providerToken;
  std::optional<bool> subscribeMarketing;

  RecoverDeviceRequest() : StoreRequest("/user/recoverdevice", Access::Bearer) {}

 private:
  void AddFields(FormFields& form) const override;
};
