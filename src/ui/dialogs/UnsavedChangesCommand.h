#pragma once
#include "core/commands/TypedBaseCommand.h"

// Asks what becomes of changes when the player leaves a screen of options. The back key saves.
class UnsavedChangesCommand final : public TypedBaseCommand<UnsavedChangesCommand> {
 public:
  enum class Result { Save, Cancel, Exit };
  Result result = Result::Save;

 private:
  Routine RunInternal() override;
};
