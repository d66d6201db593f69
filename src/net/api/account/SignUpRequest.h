#pragma once
#include "core/strings/StringTable.h"
#include "net/transport/StoreRequest.h"

struct SignUpResponse {
  static constexpr const char* XmlName = "SignupResponse";

  struct UserUpdateData {
    std::string country, state, registrationIp, utcCreated;
    void Fields(XmlFields& f);
  };

  std::string accessToken;
  std::optional<UserUpdateData> userUpdateData;
  std::optional<std::string> jexCookie;  // signs in without a password
  void Fields(XmlFields& f);
};

// A new account: with an address and a password, or with a provider that vouches for the player. For a provider's
// player who has an account already, the refusal brings that account's `response`.
class SignUpRequest final : public StoreRequest<SignUpResponse> {
 public:
  std::string username, email, password, captcha;
  std::string provider, providerId, providerApp, providerToken, deviceId;
  std::int32_t requestCount = 0;

  std::string suggestedUsername;  // by the server, when the name is taken

  SignUpRequest() : StoreRequest("/user", Access::Secure) {}

  bool SignUpWithEmailAndPassword() const { return provider.empty(); }
  StringTable::Context GetSignUpErrorContext() const;

 private:
  void AddFields(FormFields& form) const override;
  void OnResponse(const WWWWrapper& transfer) override;
  void ParseErrorResponse(const WWWWrapper& transfer) override;
};
