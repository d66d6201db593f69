#pragma once
#include "core/commands/TypedBaseCommand.h"

// Brings settings of older versions into today's form, each time the main menu starts.
class PlayerPrefsFixUpCommand final : public TypedBaseCommand<PlayerPrefsFixUpCommand> {
 private:
  Routine RunInternal() override;
};
