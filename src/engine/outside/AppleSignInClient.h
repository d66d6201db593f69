#pragma once
#include <functional>
#include <optional>
#include <string>

#include "engine/outside/OutsideClient.h"

// The sign-in of the other handset platform. The stand-in doesn't support it, as on this one.
class AppleSignInClient : public OutsideClient<AppleSignInClient> {
 public:
  struct Credential {
    bool isAppleId = true;  // otherwise it is a password that the system has kept
    std::string userId, identityToken, email;
  };
  struct Answer {
    std::optional<Credential> credential;
    int errorCode = 0, authorizationError = 0;
  };
  static constexpr int kCanceledByPlayer = 1001;  // among the authorization errors
  enum class CredentialState { Revoked, Authorized, NotFound, Transferred };
  using WhenAnswered = std::function<void(const Answer&)>;

  Event<void(const std::string& message)> onCredentialsRevoked;

  virtual bool IsSupported() const { return false; }
  virtual void Update() {}  // The answers come from here.
  virtual void GetCredentialState(const std::string& /*userId*/, std::function<void(CredentialState)> done) {
    done(CredentialState::NotFound);  // So does a state that can't be found out.
  }
  virtual void QuickLogin(WhenAnswered done) { done({}); }  // It asks the player nothing.
  virtual void LoginWithAppleId(WhenAnswered done) { done({}); }
};
