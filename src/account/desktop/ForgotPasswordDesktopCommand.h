#pragma once
#include "core/commands/TypedBaseCommand.h"

class ForgotPasswordDesktopPanel;

// Requests a message for setting a new password.
class ForgotPasswordDesktopCommand final : public TypedBaseCommand<ForgotPasswordDesktopCommand> {
 public:
  enum class CommandResult { None, NoPassword, SignIn };  // NoPassword: the account has no address to write to
  CommandResult result = CommandResult::None;             // None: the server could not be asked

 private:
  Routine RunInternal() override;
};
