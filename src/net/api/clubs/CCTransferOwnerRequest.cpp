/*
 * Fills the transfer form with the captcha, the receiver and, if set, autoAccept.
 */
#include "net/api/clubs/CCTransferOwnerRequest.h"

#include "net/transport/FormFields.h"

void CCTransferOwnerRequest::AddFields(FormFields& form) const {
  form.Add("captcha", captcha);
  form.Add("receiver", receiver);
  form.AddIfSet("autoAccept", autoAccept);
}
