/*
 * Sends the device id and captcha, plus the fields of whichever way of recovery the caller filled
 * in.
 */
#include "net/api/account/RecoverDeviceRequest.h"

#include "net/transport/FormFields.h"

void RecoverDeviceRequest::AddFields(FormFields& form) const {
  form.Add("deviceId", deviceId);
  form.Add("captcha", captcha);
  // Without an address, newPassword is left out even if it is set.
  if (!email.empty()) {
    form.Add("email", email);
    form.Add("newPassword", newPassword);
  }
  form.AddIfSet("provider", provider);
  form.AddIfSet("providerApp", providerApp);
  form.AddIfSet("providerToken", providerToken);
  form.AddIfSet("subscribeMarketing", subscribeMarketing);
}
