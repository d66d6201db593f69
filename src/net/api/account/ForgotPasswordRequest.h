#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Sends the player a mail with which they choose a new password.
class ForgotPasswordRequest final : public StoreRequest<> {
 public:
  std::string username, captcha;  // when one address has several accounts

  bool didSendEmail = false;

  explicit ForgotPasswordRequest(std::string email)
      : StoreRequest("/user/forgotpassword", Access::Secure), email(std::move(email)) {}

 private:
  void AddFields(FormFields& form) const override;
  void ParseSuccessResponse(const WWWWrapper& transfer) override;

  const std::string email;
};
