#pragma once
#include "core/commands/TypedBaseCommand.h"

// Asks whether the player can see the changed display. Without an answer the result is `Revert`; the caller restores
// the former mode.
class ScreenResolutionPreviewCommand final : public TypedBaseCommand<ScreenResolutionPreviewCommand> {
 public:
  enum class CommandResult { Revert, Keep };
  CommandResult result = CommandResult::Revert;

 private:
  static constexpr int previewTime = 15;  // seconds
  Routine RunInternal() override;
};
