#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Disables the account that is bound to a device.
class DisableDeviceRequest final : public StoreRequest<> {
 public:
  std::string password, captcha, username, deviceId;

  DisableDeviceRequest() : StoreRequest("/user/disabledevice", Access::Bearer) {}

 private:
  void AddFields(FormFields& form) const override;
};
