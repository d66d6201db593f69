/*
 * Declares a command that the caller awaits before reading `result`, which stays at Back unless
 * one of the two recovery buttons was clicked.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"

class LoginNavPanel;

// Explains how to get back to an account.
class SignInHelpCommand final : public TypedBaseCommand<SignInHelpCommand> {
 public:
  enum class CommandResult { Back, RecoverAccount, RecoverPassword };

  static Ref<SignInHelpCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel);

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;

  Ref<LoginNavPanel> navPanel;
};
