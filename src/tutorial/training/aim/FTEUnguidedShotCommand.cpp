#include "tutorial/training/aim/FTEUnguidedShotCommand.h"

#include "play/aim/meter/SwingMeterCommand.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "tutorial/state/FTEMode.h"
#include "tutorial/training/aim/FTEUnguidedShotPanel.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"

PANEL(CreateFTEUnguidedShotPanel, FTEUnguidedShotPanel, "FTEUnguidedShotPanel", BaseWidth)

void FTEUnguidedShotCommand::OnRun() {
  FTEStatusManager::SetFTEMode(FTEStatusManager::FTEMode::UnguidedShot);
  setupShotCommand->AimerVisibility(true);
  setupShotCommand->swingMeterCommand->SwingMeterLock(false);
  setupShotCommand->EnableCameraZoom();
  setupShotCommand->swingMeterCommand->SwingMeterInteractionVisibility(true);
  Own(CreateFTEUnguidedShotPanel());
  marbrookPanel->Init(MarbrookLogic::ChallengeUnguidedShot());
}
