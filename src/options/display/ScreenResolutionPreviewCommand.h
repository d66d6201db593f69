#pragma once
#include "core/commands/TypedBaseCommand.h"

// The display has just changed: asks whether the player can see it. Without an answer it is to change back, which is
// the caller's part.
class ScreenResolutionPreviewCommand final : public TypedBaseCommand<ScreenResolutionPreviewCommand> {
 public:
  enum class CommandResult { Revert, Keep };
  CommandResult result = CommandResult::Revert;

 private:
  static constexpr int previewTime = 15;  // seconds
  Routine RunInternal() override;
};
