/*
 * Writes all four values unconditionally, so the caller has to fill them in before sending.
 */
#include "net/api/account/DisableDeviceRequest.h"

#include "net/transport/FormFields.h"

void DisableDeviceRequest::AddFields(FormFields& form) const {
  form.Add("password", password);
  form.Add("captcha", captcha);
  form.Add("username", username);
  form.Add("deviceid", deviceId);
}
