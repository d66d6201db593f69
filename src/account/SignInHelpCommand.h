/*
 * Declares a help command that runs as a child of its creator and tells it through result where to
 * go next.
 */
#pragma once
#include "account/LoginNavPanel.h"
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Explains how to get back to an account.
class SignInHelpCommand final : public TypedBaseCommand<SignInHelpCommand> {
 public:
  enum class CommandResult { Back, RecoverAccount, RecoverPassword };

  static Ref<SignInHelpCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& /*navPanel*/) {
    return TypedBaseCommand::Create(parent);
  }

  // The caller reads this after the run; it is Back until something else is chosen.
  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override {
    NotBuilt("sign-in help");
    co_return;
  }
};
