/*
 * Takes the swing meter away, asks the player to tap the camera button on the minimap, and then
 * zooms the camera itself. The routine ends only when the map reports its coverage as loaded, so
 * whatever awaits it starts with the new view in place.
 */
#include "tutorial/training/putting/FTEReversePuttViewCommand.h"

#include "play/aim/meter/SwingMeterCommand.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/minimap/MinimapPanel.h"
#include "services/EventLogic.h"
#include "tutorial/training/aim/FTETapCameraPanel.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"

Routine FTEReversePuttViewCommand::RunInternal() {
  EventLogic::LogFTEEvent("ReverseView");
  setupShotCommand->swingMeterCommand->SwingMeterLock(true);
  setupShotCommand->swingMeterCommand->SwingMeterInteractionVisibility(false);
  MinimapPanel& map = *mapCommand->Panel();
  map.picture->UpdateMode(MinimapPanel::Mode::None);
  map.EnableCameraResetButton(false);
  map.FadeCameraSwitch(MinimapPanel::Fade::Out);

  const auto pointer = Own(CreateFTEPuttTapCameraPanel());
  pointer->Init(map.PuttFTECamera());
  marbrookPanel->Init(MarbrookLogic::ExplainReverseView());
  co_await pointer->CreateClickListener();
  pointer->Destroy();

  // The targets of the next lesson only have their positions once the new view is loaded.
  const auto isLoaded = std::make_shared<bool>(false);
  // Added before the zoom is requested, so a load that finishes at once still counts. The lambda
  // shares ownership of the flag, which therefore lives as long as the handler.
  mapCommand->onMapCoverageLoaded.Add(this, [isLoaded] { *isLoaded = true; });
  mapCommand->ApplyCameraZoom(MinimapCommand::LoadingBar::Shown);
  co_await Until([isLoaded] { return *isLoaded; });
}
