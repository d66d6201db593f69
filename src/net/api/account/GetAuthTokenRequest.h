#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class FormFields;

// The player's bearer token, for the store API itself and for web pages that know the player.
class GetAuthTokenRequest final : public StoreRequest<> {
 public:
  std::string token;

  GetAuthTokenRequest() : StoreRequest("/auth/token", Access::Secure) { useCookies = true; }

 private:
  void AddFields(FormFields& form) const override { form.Add("id", ""); }
  void ParseSuccessResponse(const WWWWrapper& transfer) override;
};
