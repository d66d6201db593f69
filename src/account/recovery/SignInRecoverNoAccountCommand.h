/*
 * Declares a command whose `result` is meaningful once it has ended: it starts as Back and changes
 * only for a click on one of two buttons.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"

class LoginNavPanel;

// Choices for a player whose device has no account.
class SignInRecoverNoAccountCommand final : public TypedBaseCommand<SignInRecoverNoAccountCommand> {
 public:
  enum class CommandResult { Back, BindInfo, NewAccount };

  static Ref<SignInRecoverNoAccountCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel);

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;

  Ref<LoginNavPanel> navPanel;
};
