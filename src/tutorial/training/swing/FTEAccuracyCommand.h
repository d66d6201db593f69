#pragma once
#include "core/commands/TypedBaseCommand.h"

class FTEMarbrookPanel;

// Explains the zones of the swing meter, and ends with the player's click.
class FTEAccuracyCommand final : public TypedBaseCommand<FTEAccuracyCommand> {
 public:
  static Ref<FTEAccuracyCommand> Create(BaseCommand* parent, FTEMarbrookPanel* coach);

 private:
  Routine RunInternal() override;

  Weak<FTEMarbrookPanel> marbrookPanel;
};
