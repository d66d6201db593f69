#pragma once
#include "core/commands/TypedBaseCommand.h"

class LoginNavPanel;

// Tells the player that no account belongs to their identity, and offers a new one.
class SignInAppleNoAccountCommand final : public TypedBaseCommand<SignInAppleNoAccountCommand> {
 public:
  enum class CommandResult { Back, NewAccount = 2 };

  static Ref<SignInAppleNoAccountCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel);

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;

  Ref<LoginNavPanel> navPanel;
};
