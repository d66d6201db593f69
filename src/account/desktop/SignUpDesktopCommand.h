#pragma once
#include "core/commands/TypedBaseCommand.h"

class SignUpDesktopPanel;

// Makes an account with a name, an e-mail address and a password, and signs its player in.
class SignUpDesktopCommand final : public TypedBaseCommand<SignUpDesktopCommand> {
 public:
  enum class CommandResult { None, SignIn, Created };
  CommandResult result = CommandResult::None;

 private:
  Routine RunInternal() override;
  Routine AttemptSignUp();
  bool ValidateUsername() const;
  bool ValidatePassword() const;
  bool ValidateEmail() const;

  Ref<SignUpDesktopPanel> signUpPanel;
};
