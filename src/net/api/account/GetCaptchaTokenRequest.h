#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// Account requests have to prove that a person sends them: `ZazUrazRequestHandler::ProcessCaptchaToken` turns this
// token into their captcha.
class GetCaptchaTokenRequest final : public StoreRequest<> {
 public:
  std::string token;

  explicit GetCaptchaTokenRequest(std::string id, const std::string& email = {})
      : StoreRequest(UrlPath("/auth/captcha/{}", email), Access::Secure), id(std::move(id)) {}

 private:
  void AddFields(FormFields& form) const override { form.Add("identifier", id); }
  void ParseSuccessResponse(const WWWWrapper& transfer) override;

  const std::string id;  // a user name or a device id
};
