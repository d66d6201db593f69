/*
 * Sends the device id with a captcha, and maps the elements of the XML reply to the response's
 * fields.
 */
#include "net/api/account/DeviceLookUpRequest.h"

#include "net/transport/FormFields.h"

void DeviceLookUpRequest::AddFields(FormFields& form) const {
  form.Add("deviceId", deviceId);
  form.Add("captcha", captcha);
}

void DeviceLookUpResponse::Fields(XmlFields& f) {
  f.Element("DeviceId", deviceId);
  f.Element("CsUserId", csUserId);
  f.Element("Username", username);
}
