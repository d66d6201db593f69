#include "tutorial/training/aim/FTEAimCommand.h"

#include "core/commands/InputLock.h"
#include "play/aim/meter/SwingMeterCommand.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/LoadCoverageCommand.h"
#include "play/world/minimap/MinimapCommand.h"
#include "state/game/GameLogic.h"
#include "tutorial/state/FTEStatusManager.h"
#include "tutorial/training/aim/FTEAimPanel.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"

Routine FTEAimCommand::ShowView(const CoverageDef* view) {
  setupShotCommand->EnableCameraZoom();
  if (!view) co_return;
  const InputLock shot({setupShotCommand});
  const auto load = LoadCoverageCommand::Create(this, *view, LoadCoverageCommand::Flags::Activate);
  load->onComplete.Add(this, [](BaseCommand*) { CameraLogic::SetPanForShotSetup(); });
  co_await Call(load);
}

Routine FTEAimCommand::RunInternal() {
  co_await ShowView(CameraLogic::FindZoomCamera());
  setupShotCommand->Suspend();
  const auto aimPanel = Own(CreateFTEAimPanel());
  aimPanel->Init(setupShotCommand->swingMeterCommand->swingMeterPanel, mapCommand->Panel());
  marbrookPanel->Init(MarbrookLogic::ExplainAimer());
  co_await Until([&] { return aimPanel->Aimed(); });
  marbrookPanel->Init(MarbrookLogic::ExplainDraggingAimer());
  co_await marbrookPanel->CreateClicklistener();

  const Ref<BaseCommand> self(this);
  co_await FTEStatusManager::SetFteStatus(self, MobileFTEStatus::AccuracyShotAimed);
  aimPanel->ZoomOut();
  marbrookPanel->Init(MarbrookLogic::ExplainZoomOut());
  co_await aimPanel->CreateClickListener();
  co_await FTEStatusManager::SetFteStatus(self, MobileFTEStatus::CameraUnzoomed);

  // All of this must come before the end of the routine, which destroys the command.
  ShotParameters& shot = GameLogic::ActiveShot();
  shot.aimPos = aimPanel->FinalAimPosition();
  aimPanel->Destroy();
  setupShotCommand->Resume();
  shot.NotifyChanges(ShotParameters::EventFlags::AimPos);
  co_await ShowView(CameraLogic::FindAvatarCamera());
}
