/*
 * Sends the password and captcha in every case, but the user name, e-mail address and attempts
 * only if set.
 */
#include "net/api/account/DeviceLoginRequest.h"

#include "net/transport/FormFields.h"

void DeviceLoginRequest::AddFields(FormFields& form) const {
  form.AddIfSet("username", username);
  form.AddIfSet("email", email);
  form.Add("password", password);
  form.Add("captcha", captcha);
  form.AddIfSet("attempts", attempts);
}
