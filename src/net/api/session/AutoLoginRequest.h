#pragma once
#include "net/api/session/LoginRequest.h"

struct AutoLoginResponse : BaseRouterResponse {
  LoginStatus status;
  void Fields(XmlFields& f) {
    BaseRouterResponse::Fields(f);
    f.Element("Status", status);
  }
};

// Signs in with the cookie of an earlier sign-in.
class AutoLoginRequest final : public GameServerRequest<AutoLoginResponse> {
 public:
  std::string connectionString = LoginRequest::defaultConnectionString, country = LoginRequest::defaultCountry;
  PlatformId platformId = PlatformId::Google;

  AutoLoginRequest() : GameServerRequest("AutoLogin", Endpoint::ProductRouter) {
    isSecure = true;
    useCookies = true;
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
