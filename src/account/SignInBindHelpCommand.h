/*
 * Declares a help command that runs as a child of the command passed to Create. It has no result
 * field, so a caller can only wait for its end.
 */
#pragma once
#include "account/LoginNavPanel.h"
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Explains how an account comes to another device.
class SignInBindHelpCommand final : public TypedBaseCommand<SignInBindHelpCommand> {
 public:
  static Ref<SignInBindHelpCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& /*navPanel*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override {
    NotBuilt("help for accounts of other devices");
    co_return;
  }
};
