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

  // What a sign-in screen does with what was typed: a disabled account that the player reopens is signed in to at once.
  // Answers what to tell them; without a reason they are signed in.
  static RoutineOf<LoginError> SignIn(Ref<BaseCommand> screen, std::string userName, std::string password);

  CommandResult result = CommandResult::Failure;
  LoginError loginError;
  int nameUsedCount = 0;  // attempts with this name before

 private:
  Routine RunInternal() override;
  // Each answers what went wrong, if anything.
  RoutineOf<LoginError> Attempt();
  RoutineOf<LoginError> DeviceLogin(std::string captcha);
  RoutineOf<LoginError> Enter(Ref<LoginRequest> request);
  static LoginError ErrorOf(const LoginRequest& request);

  std::string userName, password;
};
