#pragma once
#include "core/commands/TypedBaseCommand.h"

class LoginNavPanel;
class SignInRecoverPasswordPanel;

// Requests a message for setting a new password.
class ForgotPasswordCommand final : public TypedBaseCommand<ForgotPasswordCommand> {
 public:
  enum class CommandResult { None, NoPassword };  // NoPassword: the account has no address to write to

  static Ref<ForgotPasswordCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel);

  CommandResult result = CommandResult::None;
  std::string username, email;  // as they were typed last

 private:
  Routine RunInternal() override;
  Routine SendMessage();

  Ref<LoginNavPanel> navPanel;  // owned by the caller
  Ref<SignInRecoverPasswordPanel> recoverPanel;
  bool isSent = false;
};
