#pragma once
#include "core/commands/TypedBaseCommand.h"

// Darkens the screen while the device shows a picture chooser of its own. Without a close button it stays until its
// owner destroys it.
class DarkenScreenCommand final : public TypedBaseCommand<DarkenScreenCommand> {
 public:
  bool showCloseButton = false;

 private:
  Routine RunInternal() override;
};
