#pragma once
#include "account/LoginNavPanel.h"
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Binds a guest's account to an e-mail address, so that it can be played on other devices.
class SignInSaveAccountCommand final : public TypedBaseCommand<SignInSaveAccountCommand> {
 public:
  enum class CommandResult { None, Cancelled, SaveFacebook, LogOff = 4, Saved };

  static Ref<SignInSaveAccountCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& /*navPanel*/,
                                              bool /*loggingOff*/) {
    return TypedBaseCommand::Create(parent);
  }

  CommandResult result = CommandResult::Cancelled;

 private:
  Routine RunInternal() override {
    NotBuilt("saving an account");
    co_return;
  }
};
