#pragma once
#include "account/LoginNavPanel.h"
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// What a player can do whose account has no e-mail address.
class SignInRecoverNoEmailCommand final : public TypedBaseCommand<SignInRecoverNoEmailCommand> {
 public:
  enum class CommandResult { Back, NewAccount, RecoverAccount };

  static Ref<SignInRecoverNoEmailCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& /*navPanel*/) {
    return TypedBaseCommand::Create(parent);
  }

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override {
    NotBuilt("recovery without an e-mail address");
    co_return;
  }
};
