#pragma once
#include "core/commands/TypedBaseCommand.h"

// Lets the player choose the country whose colours the ball trails.
class SelectFlagEffectCommand final : public TypedBaseCommand<SelectFlagEffectCommand> {
 public:
  std::string flagCode;  // empty when none was chosen

 private:
  Routine RunInternal() override;
};
