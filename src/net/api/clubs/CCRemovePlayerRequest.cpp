/*
 * Fills the removal form: the captcha is added unconditionally, the message through AddIfSet.
 */
#include "net/api/clubs/CCRemovePlayerRequest.h"

void CCRemovePlayerRequest::AddFields(FormFields& form) const {
  form.Add("captcha", captcha);
  form.AddIfSet("message", message);
}
