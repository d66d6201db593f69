#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// Looks up the game account that belongs to an identity provider's user.
class CheckProviderRequest final : public StoreRequest<> {
 public:
  NESTED_ENUM(Result, SUCCESS, NO_JEX_ACCOUNT, FACEBOOK_CONNECT, FAILED)

  std::string id, username;

  Result result = Result::FAILED;
  std::optional<std::string> jexCookie;  // signs in without a password

  CheckProviderRequest(std::string provider, std::string app, std::string token)
      : StoreRequest(UrlPath("/user/{}", provider), Access::Secure),
        provider(std::move(provider)),
        app(std::move(app)),
        token(std::move(token)) {}

  void AddQuery(UriQueryBuilder& query) const override;

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) override;
  void ParseErrorResponse(const WWWWrapper& transfer) override;

  const std::string provider, app, token;
};
