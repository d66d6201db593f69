#pragma once
#include "core/commands/TypedBaseCommand.h"

// Converts the settings of older versions, each time the main menu starts.
class PlayerPrefsFixUpCommand final : public TypedBaseCommand<PlayerPrefsFixUpCommand> {
 private:
  Routine RunInternal() override;
};
