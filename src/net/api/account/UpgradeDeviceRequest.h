#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Binds the account of this device to an e-mail address or to an identity provider's user.
class UpgradeDeviceRequest final : public StoreRequest<> {
 public:
  std::string deviceId, oldPassword, captcha;
  std::string email, newPassword;
  std::string provider, providerApp, providerToken;

  UpgradeDeviceRequest() : StoreRequest("/user/upgradedevice", Access::Bearer) {}

 private:
  void AddFields(FormFields& form) const override;
};
