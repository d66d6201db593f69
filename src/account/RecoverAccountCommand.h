/*
 * Declares a child command that hands its outcome to the caller in public fields: the choice in
 * result, and a name and password beside it.
 */
#pragma once
#include "account/LoginNavPanel.h"
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Finds the account that this device played with.
class RecoverAccountCommand final : public TypedBaseCommand<RecoverAccountCommand> {
 public:
  enum class CommandResult { Back, Recovered, NewAccount, BindInfo, Facebook, ReplaceAccount };

  static Ref<RecoverAccountCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& /*navPanel*/) {
    return TypedBaseCommand::Create(parent);
  }

  // Back is the starting value, so it is what a caller reads unless a run sets another choice.
  CommandResult result = CommandResult::Back;
  std::string username, password;

 private:
  Routine RunInternal() override {
    NotBuilt("account recovery");
    co_return;
  }
};
