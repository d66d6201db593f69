#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// Reports the permissions granted at the identity provider. Nothing in the game uses it yet.
class FacebookPermissionsRequest final : public StoreRequest<> {
 public:
  FacebookPermissionsRequest(const std::string& provider, std::string app, std::string token)
      : StoreRequest(UrlPath("/user/{}/setpermissions", provider), Access::Secure),
        app(std::move(app)),
        token(std::move(token)) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::string app, token;
};
