#pragma once
#include "core/commands/TypedBaseCommand.h"

class FTEMarbrookPanel;
class FTEPuttReadTheGreenPanel;
class MinimapCommand;
class SetupShotCommand;

// Lets the player drag the aim of a putt to the right point.
class FTEAimPuttCommand final : public TypedBaseCommand<FTEAimPuttCommand> {
 public:
  static Ref<FTEAimPuttCommand> Create(BaseCommand* parent, SetupShotCommand* setup, MinimapCommand* map,
                                       FTEMarbrookPanel* coach, FTEPuttReadTheGreenPanel* green);
  Vector3 finalAimPosition{0};  // the server's axes

 private:
  Routine RunInternal() override;

  Weak<SetupShotCommand> setupShotCommand;
  Weak<MinimapCommand> mapCommand;
  Weak<FTEMarbrookPanel> marbrookPanel;
  Weak<FTEPuttReadTheGreenPanel> greenPanel;
};
