#pragma once
#include "core/commands/TypedBaseCommand.h"

class SignInOptionsDesktopPanel;

// The settings before the sign-in. The only way out is to save them.
class SignInOptionsDesktopCommand final : public TypedBaseCommand<SignInOptionsDesktopCommand> {
 private:
  Routine RunInternal() override;
  void Destroyed() override;

  Ref<SignInOptionsDesktopPanel> optionsPanel;
};
