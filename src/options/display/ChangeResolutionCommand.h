#pragma once
#include "core/commands/TypedBaseCommand.h"

// Gives the display another size or mode. The former one comes back unless the player sees the new one and says so.
class ChangeResolutionCommand final : public TypedBaseCommand<ChangeResolutionCommand> {
 public:
  // A place in the list of sizes.
  static Ref<ChangeResolutionCommand> Create(BaseCommand* parent, int index, bool fullscreen);
  bool isKept = false;

 private:
  Routine RunInternal() override;

  int index = 0;
  bool fullscreen = false;
};
