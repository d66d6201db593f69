#pragma once
#include "core/commands/TypedBaseCommand.h"

class FTEMarbrookPanel;
class MinimapCommand;
class SetupShotCommand;

// Has the player drag the aim onto the pin, in the view of the target, and leads back to the golfer. The shot keeps the
// aim.
class FTEAimCommand final : public TypedBaseCommand<FTEAimCommand> {
 public:
  static Ref<FTEAimCommand> Create(BaseCommand* parent, SetupShotCommand* setup, MinimapCommand* map,
                                   FTEMarbrookPanel* coach);

 private:
  Routine RunInternal() override;
  Routine ShowView(const struct CoverageDef* view);

  Weak<SetupShotCommand> setupShotCommand;
  Weak<MinimapCommand> mapCommand;
  Weak<FTEMarbrookPanel> marbrookPanel;
};
