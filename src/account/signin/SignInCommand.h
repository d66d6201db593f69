#pragma once
#include "account/LoginLogic.h"
#include "core/commands/TypedBaseCommand.h"

class LoginNavPanel;
class SignInPanel;

// The sign-in screen of a player who has an account. Whatever goes wrong is told there, and they can try again.
class SignInCommand final : public TypedBaseCommand<SignInCommand> {
 public:
  enum class CommandResult { Back, LostPassword, NeverHadPassword, WhySave, SignedIn, FacebookSignIn, AppleSignIn };

  // `alert`: what went wrong on the way here.
  static Ref<SignInCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel,
                                   const LoginError& alert = {});

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  // Answer what to tell the player. Without a reason they are signed in.
  RoutineOf<LoginError> DeviceLogin();
  RoutineOf<LoginError> UserPassLogin();

  Ref<LoginNavPanel> navPanel;  // the caller's
  Ref<SignInPanel> signInPanel;
  LoginError firstAlert;
};
