#pragma once
#include "core/commands/TypedBaseCommand.h"

class LoginNavPanel;

// Explains how to use an account on another device.
class SignInBindHelpCommand final : public TypedBaseCommand<SignInBindHelpCommand> {
 public:
  static Ref<SignInBindHelpCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel);

 private:
  Routine RunInternal() override;

  Ref<LoginNavPanel> navPanel;
};
