#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/outside/AppleSignInClient.h"

// Gets the player's identity from the other platform's sign-in, and looks up its account. If there is one, the request
// handlers then have its cookie.
class AppleLoginCommand final : public TypedBaseCommand<AppleLoginCommand> {
 public:
  NESTED_ENUM(ResultEnum, APPLE_LOGIN_INIT, APPLE_LOGIN_FAILED, APPLE_LOGIN_SUCCESS, APPLE_LOGIN_CANCEL,
              APPLE_LOGIN_NO_ACCOUNT)

  bool isBinding = false;  // a player is already signed in and keeps their own cookie

  ResultEnum result = ResultEnum::APPLE_LOGIN_INIT;
  std::string errorMessage;
  std::optional<AppleSignInClient::Credential> resultCredential;                  // used to look up the account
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
