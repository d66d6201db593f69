#pragma once
#include <map>

#include "net/transport/store/StoreRequest.h"

class FormFields;

struct SignUpResponse {
  static constexpr const char* XmlName = "SignupResponse";

  struct UserUpdateData {
    std::string country, state, registrationIp, utcCreated;
    void Fields(XmlFields& f);
  };
  std::string accessToken;
  UserUpdateData userUpdateData;
  std::optional<std::string> jexCookie;  // signs the new player in
  void Fields(XmlFields& f);
};

// Creates an account from an e-mail address and password, or from an identity provider's user. If that user already has
// an account, the error reply can contain its login cookie.
class SignUpRequest final : public StoreRequest<SignUpResponse> {
 public:
  std::string username, captcha;
  std::string email, password;
  std::string provider, providerApp, providerToken, providerId, deviceId;
  std::int32_t requestCount = 0;

  std::string suggestedUsername;  // when the name is taken

  SignUpRequest() : StoreRequest("/user", Access::Secure) {}
  bool SignUpWithEmailAndPassword() const { return provider.empty(); }
  std::map<std::string, std::string, std::less<>> GetSignUpErrorContext() const;  // for the texts of errors

 private:
  void AddFields(FormFields& form) const override;
  void OnResponse(const WWWWrapper& transfer) override;
  void ParseErrorResponse(const WWWWrapper& transfer) override;
};
