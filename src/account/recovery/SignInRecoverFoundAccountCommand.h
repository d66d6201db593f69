#pragma once
#include "core/commands/TypedBaseCommand.h"

class DeviceLookUpRequest;
class LoginNavPanel;
class SignInRecoverFoundAccountPanel;

// The device has an account: the player gets it back with an e-mail address and a new password.
class SignInRecoverFoundAccountCommand final : public TypedBaseCommand<SignInRecoverFoundAccountCommand> {
 public:
  enum class CommandResult { Back, Recovered, NewAccount, Facebook };

  static Ref<SignInRecoverFoundAccountCommand> Create(BaseCommand* parent, const Ref<DeviceLookUpRequest>& lookUp,
                                                      const Ref<LoginNavPanel>& navPanel);

  CommandResult result = CommandResult::Back;
  std::string password;  // the new one

 private:
  Routine RunInternal() override;
  Routine ShowAccount();
  Routine Recover();

  Ref<DeviceLookUpRequest> lookUp;
  Ref<LoginNavPanel> navPanel;
  Ref<SignInRecoverFoundAccountPanel> foundAccountPanel;
};
