#pragma once
#include "core/commands/TypedBaseCommand.h"

// Lets the player choose a swing type until they click outside the panel.
class SwingTypeCommand final : public TypedBaseCommand<SwingTypeCommand> {
 private:
  Routine RunInternal() override;
};
