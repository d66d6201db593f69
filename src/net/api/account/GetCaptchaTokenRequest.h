#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// Account calls prove that a person makes them: what `ZazUrazRequestHandler::ProcessCaptchaToken` makes of the token
// goes with the call.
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
