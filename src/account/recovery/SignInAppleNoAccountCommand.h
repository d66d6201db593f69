#pragma once
#include "core/commands/TypedBaseCommand.h"

class LoginNavPanel;

// No account belongs to the player's identity: they may begin a new one.
class SignInAppleNoAccountCommand final : public TypedBaseCommand<SignInAppleNoAccountCommand> {
 public:
  enum class CommandResult { Back, NewAccount = 2 };

  static Ref<SignInAppleNoAccountCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel);

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;

  Ref<LoginNavPanel> navPanel;
};
