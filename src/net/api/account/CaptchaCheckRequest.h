#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// Checks that a captcha token was issued for this identifier. Nothing in the game uses it yet.
class CaptchaCheckRequest final : public StoreRequest<> {
 public:
  CaptchaCheckRequest(std::string id, std::string extra, std::string token)
      : StoreRequest("/auth/captcha/check", Access::Secure),
        id(std::move(id)),
        extra(std::move(extra)),
        token(std::move(token)) {}

 private:
  void AddFields(FormFields& form) const override {
    form.Add("identifier", id);
    form.Add("extra", extra);
    form.Add("token", token);
  }

  const std::string id, extra, token;
};
