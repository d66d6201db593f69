/*
 * Sends the captcha text and the new club's name as form fields.
 */
#include "net/api/clubs/CCCreateClubRequest.h"

#include "net/transport/FormFields.h"

void CCCreateClubRequest::AddFields(FormFields& form) const {
  form.Add("captcha", captcha);
  form.Add("clubName", clubName);
}
