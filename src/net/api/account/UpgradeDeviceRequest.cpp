/*
 * Sends the device id and captcha in every case, and the e-mail, password and provider fields only
 * if set, so one form serves both ways of binding.
 */
#include "net/api/account/UpgradeDeviceRequest.h"

#include "net/transport/FormFields.h"

void UpgradeDeviceRequest::AddFields(FormFields& form) const {
  form.Add("deviceId", deviceId);
  form.AddIfSet("email", email);
  form.AddIfSet("oldPassword", oldPassword);
  form.AddIfSet("newPassword", newPassword);
  form.Add("captcha", captcha);
  form.AddIfSet("provider", provider);
  form.AddIfSet("providerApp", providerApp);
  form.AddIfSet("providerToken", providerToken);
}
