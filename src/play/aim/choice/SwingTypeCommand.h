#pragma once
#include "core/commands/TypedBaseCommand.h"

// Lets the player choose how to strike the ball, until they press beside the panel.
class SwingTypeCommand final : public TypedBaseCommand<SwingTypeCommand> {
 private:
  Routine RunInternal() override;
};
