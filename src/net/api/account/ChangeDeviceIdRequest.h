#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Binds the signed-in player to this device.
class ChangeDeviceIdRequest final : public StoreRequest<> {
 public:
  ChangeDeviceIdRequest(std::string deviceId, std::string captcha)
      : StoreRequest("/user/changedevice", Access::Bearer),
        deviceId(std::move(deviceId)),
        captcha(std::move(captcha)) {}

  // Logs the error, and returns whether to show it to the player.
  static bool ChangeDeviceShouldShowError(const Request& request);

 private:
  void AddFields(FormFields& form) const override;

  const std::string deviceId, captcha;
};
