/*
 * Requests the password mail and reads the plain-text reply as a bool.
 */
#include "net/api/account/ForgotPasswordRequest.h"

#include "engine/data/Text.h"
#include "net/transport/FormFields.h"
#include "net/transport/WWWWrapper.h"

void ForgotPasswordRequest::AddFields(FormFields& form) const {
  form.Add("email", email);
  // The captcha is sent only along with a user name; otherwise the address is the whole form.
  if (username.empty()) return;
  form.Add("username", username);
  form.Add("captcha", captcha);
}

void ForgotPasswordRequest::ParseSuccessResponse(const WWWWrapper& transfer) {
  std::optional<bool> answer;
  // Text that isn't a bool fails the request instead of counting as "no mail sent".
  if (!ReadText(Trim(transfer.Text()), answer) || !answer) return FailToParse();
  didSendEmail = *answer;
}
