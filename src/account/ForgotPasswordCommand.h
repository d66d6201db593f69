/*
 * Carries the outcome of a request for a new password back to the sign-in flow, which looks at
 * `username` and then `email` only if `result` is NoPassword.
 */
#pragma once
#include "account/LoginNavPanel.h"
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Has a message sent that leads to a new password.
class ForgotPasswordCommand final : public TypedBaseCommand<ForgotPasswordCommand> {
 public:
  enum class CommandResult { None, NoPassword };

  static Ref<ForgotPasswordCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& /*navPanel*/) {
    return TypedBaseCommand::Create(parent);
  }

  CommandResult result = CommandResult::None;
  std::string username, email;

 private:
  Routine RunInternal() override {
    NotBuilt("forgotten passwords");
    co_return;
  }
};
