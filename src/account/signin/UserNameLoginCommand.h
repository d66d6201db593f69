#pragma once
#include "account/LoginLogic.h"
#include "core/commands/TypedBaseCommand.h"

class LoginRequest;

// Signs a player in by name and password, and loads the profile. Shows no dialogs: the caller tells the player.
class UserNameLoginCommand final : public TypedBaseCommand<UserNameLoginCommand> {
 public:
  enum class CommandResult { Failure, Canceled, Suspended, Success };  // Suspended: the account is disabled

  static Ref<UserNameLoginCommand> Create(BaseCommand* parent, const std::string& userName,
                                          const std::string& password);

  // For sign-in screens: also offers to reopen a disabled account. Returns the error to show. With `Reason::None` the
  // player is signed in.
  static RoutineOf<LoginError> SignIn(Ref<BaseCommand> screen, std::string userName, std::string password);

  CommandResult result = CommandResult::Failure;
  LoginError loginError;
  int nameUsedCount = 0;  // attempts with this name before

 private:
  Routine RunInternal() override;
  // Each returns an error, or `Reason::None`.
  RoutineOf<LoginError> Attempt();
  RoutineOf<LoginError> DeviceLogin(std::string captcha);
  RoutineOf<LoginError> Enter(Ref<LoginRequest> request);
  static LoginError ErrorOf(const LoginRequest& request);

  std::string userName, password;
};
