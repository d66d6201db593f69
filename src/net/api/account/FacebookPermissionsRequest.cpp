/*
 * Sends the app and token; the provider is already part of the URL.
 */
#include "net/api/account/FacebookPermissionsRequest.h"

void FacebookPermissionsRequest::AddFields(FormFields& form) const {
  form.Add("app", app);
  form.Add("token", token);
}
