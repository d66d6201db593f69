#pragma once
#include "core/commands/TypedBaseCommand.h"

// Lets the player choose the size of the display, where none is kept that fits. Nothing in the game uses it yet.
class ScreenResolutionCommand final : public TypedBaseCommand<ScreenResolutionCommand> {
 private:
  Routine RunInternal() override;
  Routine ChooseResolution();
};
