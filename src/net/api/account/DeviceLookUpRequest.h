/*
 * Declares the lookup of an account by device id, and the record that its reply is read into.
 */
#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Fields ties each member to an XML element; until a reply is read, the strings are empty and
// csUserId is 0.
struct DeviceLookUpResponse {
  static constexpr const char* XmlName = "response";

  std::string deviceId, username;
  std::int32_t csUserId = 0;
  void Fields(XmlFields& f);
};

// The account that a device is bound to.
class DeviceLookUpRequest final : public StoreRequest<DeviceLookUpResponse> {
 public:
  DeviceLookUpRequest(std::string deviceId, std::string captcha)
      : StoreRequest("/user/devicelookup", Access::Bearer),
        deviceId(std::move(deviceId)),
        captcha(std::move(captcha)) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::string deviceId, captcha;
};
