#pragma once
#include "core/commands/TypedBaseCommand.h"

// Judges the last shot, and sends the player back to the tee until it is close enough to the pin.
class FTECaddieTipCommand final : public TypedBaseCommand<FTECaddieTipCommand> {
 public:
  enum class CommandResult { Continue, ShootAgain };
  CommandResult result = CommandResult::Continue;

 private:
  Routine RunInternal() override;
};
