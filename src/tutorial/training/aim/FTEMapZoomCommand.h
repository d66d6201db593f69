#pragma once
#include "core/commands/TypedBaseCommand.h"

class FTEMarbrookPanel;
class MinimapCommand;
class SetupShotCommand;

// Explains the small map, and asks for a press on the button that changes the view.
class FTEMapZoomCommand final : public TypedBaseCommand<FTEMapZoomCommand> {
 public:
  static Ref<FTEMapZoomCommand> Create(BaseCommand* parent, MinimapCommand* map, SetupShotCommand* setup,
                                       FTEMarbrookPanel* coach);

 private:
  Routine RunInternal() override;

  Weak<MinimapCommand> mapCommand;
  Weak<SetupShotCommand> setupShotCommand;
  Weak<FTEMarbrookPanel> marbrookPanel;
};
