#pragma once
#include "account/LoginLogic.h"
#include "core/commands/TypedBaseCommand.h"

class LoginNavPanel;
class SignInPanel;

// The sign-in screen for players who have an account. Errors are shown there, and the player can try again.
class SignInCommand final : public TypedBaseCommand<SignInCommand> {
 public:
  enum class CommandResult { Back, LostPassword, NeverHadPassword, WhySave, SignedIn, FacebookSignIn, AppleSignIn };

  // `alert`: an earlier error, shown at first.
  static Ref<SignInCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel,
                                   const LoginError& alert = {});

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  // Return the error to show. With `Reason::None` the player is signed in.
  RoutineOf<LoginError> DeviceLogin();
  RoutineOf<LoginError> UserPassLogin();

  Ref<LoginNavPanel> navPanel;  // owned by the caller
  Ref<SignInPanel> signInPanel;
  LoginError firstAlert;
};
