#pragma once
#include "core/commands/TypedBaseCommand.h"

class FTEMarbrookPanel;
class MinimapCommand;
class SetupShotCommand;

// Has the player look at the putt from behind the hole.
class FTEReversePuttViewCommand final : public TypedBaseCommand<FTEReversePuttViewCommand> {
 public:
  static Ref<FTEReversePuttViewCommand> Create(BaseCommand* parent, SetupShotCommand* setup, MinimapCommand* map,
                                               FTEMarbrookPanel* coach);

 private:
  Routine RunInternal() override;

  Weak<SetupShotCommand> setupShotCommand;
  Weak<MinimapCommand> mapCommand;
  Weak<FTEMarbrookPanel> marbrookPanel;
};
