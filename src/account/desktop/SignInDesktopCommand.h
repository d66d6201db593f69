#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Enumeration.h"

class SignInDesktopPanel;

// Signs a player in by name and password. Errors are shown in the form.
class SignInDesktopCommand final : public TypedBaseCommand<SignInDesktopCommand> {
 public:
  NESTED_ENUM(CommandResult, None, ForgotPassword, SignedIn, FacebookSignIn, GoogleSignIn)
  CommandResult result = CommandResult::None;

 private:
  Routine RunInternal() override;
  Routine UserPassLogin();

  Ref<SignInDesktopPanel> signInPanel;
};
