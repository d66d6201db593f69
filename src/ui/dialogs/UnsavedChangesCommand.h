#pragma once
#include "core/commands/TypedBaseCommand.h"

// Asks whether to save the changes when the player leaves an options screen. The back key returns to the screen.
class UnsavedChangesCommand final : public TypedBaseCommand<UnsavedChangesCommand> {
 public:
  enum class Result { Save, Cancel, Exit };
  Result result = Result::Save;

 private:
  Routine RunInternal() override;
};
