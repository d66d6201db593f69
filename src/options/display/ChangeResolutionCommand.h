#pragma once
#include "core/commands/TypedBaseCommand.h"

// Changes the size or mode of the display. The former one is restored unless the player confirms the new one.
class ChangeResolutionCommand final : public TypedBaseCommand<ChangeResolutionCommand> {
 public:
  // `index` is that of `ScreenResolutionLogic`.
  static Ref<ChangeResolutionCommand> Create(BaseCommand* parent, int index, bool fullscreen);
  bool isKept = false;

 private:
  Routine RunInternal() override;

  int index = 0;
  bool fullscreen = false;
};
