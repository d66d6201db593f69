#pragma once
#include "core/commands/TypedBaseCommand.h"

class DeviceLookUpRequest;
class LoginNavPanel;

// Looks for the account that was used on this device, and offers ways to continue with or without it.
class RecoverAccountCommand final : public TypedBaseCommand<RecoverAccountCommand> {
 public:
  enum class CommandResult { Back, Recovered, NewAccount, BindInfo, Facebook };

  static Ref<RecoverAccountCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel);

  CommandResult result = CommandResult::Back;
  std::string username, password;  // with which a recovered account signs in

 private:
  Routine RunInternal() override;
  Routine ShowFoundAccount(Ref<DeviceLookUpRequest> lookUp);
  Routine ShowNoAccount();

  Ref<LoginNavPanel> navPanel;
};
