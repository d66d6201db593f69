#include "tutorial/training/putting/FTEAimPuttCommand.h"

#include "play/aim/meter/SwingMeterCommand.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/world/minimap/MinimapCommand.h"
#include "services/EventLogic.h"
#include "tutorial/training/aim/FTEAimPanel.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"
#include "tutorial/training/putting/FTEPuttReadTheGreenPanel.h"

Ref<FTEAimPuttCommand> FTEAimPuttCommand::Create(BaseCommand* parent, SetupShotCommand* setup, MinimapCommand* map,
                                                 FTEMarbrookPanel* coach, FTEPuttReadTheGreenPanel* green) {
  const auto command = TypedBaseCommand::Create(parent);
  command->setupShotCommand = setup;
  command->mapCommand = map;
  command->marbrookPanel = coach;
  command->greenPanel = green;
  return command;
}

Routine FTEAimPuttCommand::RunInternal() {
  EventLogic::LogFTEEvent("MoveAimerToCircle");
  greenPanel->PuttAim();
  const auto aimPanel = Own(CreateFTEPuttAimPanel());
  aimPanel->Init(setupShotCommand->swingMeterCommand->swingMeterPanel, mapCommand->Panel());
  marbrookPanel->Init(MarbrookLogic::ExplainToMoveAim());
  co_await Until([&] { return aimPanel->Aimed(); });

  finalAimPosition = aimPanel->FinalAimPosition();
  greenPanel->HideAllSections();
  aimPanel->SetBalloonTip();
  marbrookPanel->Init(MarbrookLogic::ExplainGoodAim());
  co_await marbrookPanel->CreateClicklistener();
}
