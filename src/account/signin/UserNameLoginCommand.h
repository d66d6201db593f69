#pragma once
#include "account/LoginLogic.h"
#include "core/commands/TypedBaseCommand.h"

class LoginRequest;

// Signs a player in by name and password, as far as the loaded profile. Shows no dialogs: the caller tells the player.
class UserNameLoginCommand final : public TypedBaseCommand<UserNameLoginCommand> {
 public:
  enum class CommandResult { Failure, Canceled, Suspended, Success };  // Suspended: the account is disabled

  static Ref<UserNameLoginCommand> Create(BaseCommand* parent, const std::string& userName,
                                          const std::string& password);

  CommandResult result = CommandResult::Failure;
  LoginError loginError;
  int nameUsedCount = 0;  // attempts with this name before

 private:
  Routine RunInternal() override;
  bool CheckInputs();
  Routine GetCaptcha();
  Routine DeviceLogin();
  Routine Login();
  Routine LoadProfile();
  void HandleLoginSuccess(const LoginRequest& request);
  void HandleLoginRequestError(const LoginRequest& request);

  std::string userName, password;
  std::optional<std::string> captcha;
};
