#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/outside/AppleSignInClient.h"

// Who the player is to the other platform's sign-in, and whether they have an account here. With one, the cookie that
// signs them in is on the transports afterwards.
class AppleLoginCommand final : public TypedBaseCommand<AppleLoginCommand> {
 public:
  NESTED_ENUM(ResultEnum, APPLE_LOGIN_INIT, APPLE_LOGIN_FAILED, APPLE_LOGIN_SUCCESS, APPLE_LOGIN_CANCEL,
              APPLE_LOGIN_NO_ACCOUNT)

  bool isBinding = false;  // A player is signed in here already: nothing is kept.

  ResultEnum result = ResultEnum::APPLE_LOGIN_INIT;
  std::string errorMessage;
  std::optional<AppleSignInClient::Credential> resultCredential;                  // that the account was looked up with
  const std::string& IdToken() const { return resultCredential->identityToken; }  // a secret

 private:
  Routine RunInternal() override;
  void Update() override { AppleSignInClient::Instance().Update(); }
  RoutineOf<bool> IsKnownHere();
  using Way = void (AppleSignInClient::*)(AppleSignInClient::WhenAnswered);
  RoutineOf<bool> LogIn(Way way);
  Routine CheckAccount();
  void OnCredentialsRevoked(const std::string& message);
};
