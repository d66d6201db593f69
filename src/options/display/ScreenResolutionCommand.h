#pragma once
#include "core/commands/TypedBaseCommand.h"

// Lets the player choose the size of the display if no fitting size is saved. Nothing in the game uses it yet.
class ScreenResolutionCommand final : public TypedBaseCommand<ScreenResolutionCommand> {
 private:
  Routine RunInternal() override;
  Routine ChooseResolution();
};
