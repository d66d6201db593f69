#pragma once
#include "core/commands/TypedBaseCommand.h"

// Asks for the country whose colours the ball draws behind it.
class SelectFlagEffectCommand final : public TypedBaseCommand<SelectFlagEffectCommand> {
 public:
  std::string flagCode;  // empty when none was chosen

 private:
  Routine RunInternal() override;
};
