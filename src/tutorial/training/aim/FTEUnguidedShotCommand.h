#pragma once
#include "core/commands/TypedBaseCommand.h"

class FTEMarbrookPanel;
class MinimapCommand;
class SetupShotCommand;

// Gives the player all controls for one shot. It stays until it is destroyed, once the shot is played.
class FTEUnguidedShotCommand final : public TypedBaseCommand<FTEUnguidedShotCommand> {
 public:
  static Ref<FTEUnguidedShotCommand> Create(BaseCommand* parent, SetupShotCommand* setup, MinimapCommand* map,
                                            FTEMarbrookPanel* coach);

 private:
  void OnRun() override;

  Weak<SetupShotCommand> setupShotCommand;
  Weak<MinimapCommand> mapCommand;
  Weak<FTEMarbrookPanel> marbrookPanel;
};
