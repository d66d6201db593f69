#pragma once
#include <functional>
#include <optional>
#include <string>

#include "engine/outside/OutsideClient.h"

// The sign-in of the other handset platform. The stand-in doesn't support it, as on this one.
class AppleSignInClient : public OutsideClient<AppleSignInClient> {
 public:
  struct Credential {
    bool isAppleId = true;  // false: a password saved by the system
    std::string userId, identityToken, email;
  };
  struct Answer {
    std::optional<Credential> credential;
    int errorCode = 0, authorizationError = 0;
  };
  static constexpr int kCanceledByPlayer = 1001;  // value of `authorizationError`
  enum class CredentialState { Revoked, Authorized, NotFound, Transferred };
  using WhenAnswered = std::function<void(const Answer&)>;

  Event<void(const std::string& message)> onCredentialsRevoked;

  virtual bool IsSupported() const { return false; }
  virtual void Update() {}  // delivers the replies
  virtual void GetCredentialState(const std::string& /*userId*/, std::function<void(CredentialState)> done) {
    done(CredentialState::NotFound);  // also if the state can't be determined
  }
  virtual void QuickLogin(WhenAnswered done) { done({}); }  // signs in without asking the player
  virtual void LoginWithAppleId(WhenAnswered done) { done({}); }
};
