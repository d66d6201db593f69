#pragma once
#include "core/commands/TypedBaseCommand.h"

class LoginNavPanel;

// Choices for a player whose account has no e-mail address.
class SignInRecoverNoEmailCommand final : public TypedBaseCommand<SignInRecoverNoEmailCommand> {
 public:
  enum class CommandResult { Back, NewAccount, RecoverAccount };

  static Ref<SignInRecoverNoEmailCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel);

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;

  Ref<LoginNavPanel> navPanel;
};
