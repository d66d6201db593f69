#include "tutorial/training/aim/FTEMapZoomCommand.h"

#include "core/commands/InputLock.h"
#include "play/aim/meter/SwingMeterCommand.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/minimap/MinimapPanel.h"
#include "tutorial/training/aim/FTETapCameraPanel.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"

Routine FTEMapZoomCommand::RunInternal() {
  setupShotCommand->swingMeterCommand->SwingMeterLock(true);
  setupShotCommand->swingMeterCommand->SwingMeterInteractionVisibility(false);
  setupShotCommand->EnableCameraZoom();
  mapCommand->Display(true);
  marbrookPanel->Init(MarbrookLogic::ExplainMap());
  {
    const InputLock map({mapCommand});
    co_await marbrookPanel->CreateClicklistener();
  }

  marbrookPanel->Init(MarbrookLogic::ExplainZoom());
  const auto pointer = Own(CreateFTETapCameraPanel());
  const MinimapPanel& map = *mapCommand->Panel();
  pointer->Init(map.CurrentCameraSetup().cameraButton->gameObject->transform.Position(), map.picture->map);
  co_await pointer->CreateClickListener();
}
