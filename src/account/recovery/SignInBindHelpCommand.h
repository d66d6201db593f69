#pragma once
#include "core/commands/TypedBaseCommand.h"

class LoginNavPanel;

// Explains how an account comes to another device.
class SignInBindHelpCommand final : public TypedBaseCommand<SignInBindHelpCommand> {
 public:
  static Ref<SignInBindHelpCommand> Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel);

 private:
  Routine RunInternal() override;

  Ref<LoginNavPanel> navPanel;
};
