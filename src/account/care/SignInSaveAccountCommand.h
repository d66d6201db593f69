#pragma once
#include "core/commands/TypedBaseCommand.h"

class BindEmailCommand;
class LoginNavPanel;
class Request;
class SignInSaveAccountPanel;
class UpgradeDeviceRequest;

// Binds a guest's account to an e-mail address, so that it can be played on other devices.
class SignInSaveAccountCommand final : public TypedBaseCommand<SignInSaveAccountCommand> {
 public:
  enum class CommandResult { Back, Cancelled, SaveFacebook, LogOff = 4, Saved };

  // `loggingOff`: the player is about to sign off and would lose the account.
  static Ref<SignInSaveAccountCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel, bool loggingOff);

  CommandResult result = CommandResult::Back;

  static bool BindingShouldShowError(const Request& request);  // false: the screen explains the error itself

 private:
  Routine RunInternal() override;
  Routine BindEmail();
  Routine BindApple();
  Routine Bind(Ref<BindEmailCommand> binding);
  Routine ExplainSaving();

  Ref<LoginNavPanel> navPanel;  // owned by the caller
  Ref<SignInSaveAccountPanel> savePanel;
  bool loggingOff = false;
};
