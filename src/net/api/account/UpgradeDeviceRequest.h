#pragma once
#include "net/transport/StoreRequest.h"

// Binds the account of a device to an address or to a provider.
class UpgradeDeviceRequest final : public StoreRequest<> {
 public:
  std::string deviceId, email, oldPassword, newPassword, captcha, provider, providerApp, providerToken;

  UpgradeDeviceRequest() : StoreRequest("/user/upgradedevice", Access::Bearer) {}

 private:
  void AddFields(FormFields& form) const override;
};
