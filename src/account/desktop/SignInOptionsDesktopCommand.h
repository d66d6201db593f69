#pragma once
#include "core/commands/TypedBaseCommand.h"

class SignInOptionsDesktopPanel;

// The settings before anybody has signed in. There is no way out but to save them.
class SignInOptionsDesktopCommand final : public TypedBaseCommand<SignInOptionsDesktopCommand> {
 private:
  Routine RunInternal() override;
  void Destroyed() override;

  Ref<SignInOptionsDesktopPanel> optionsPanel;
};
