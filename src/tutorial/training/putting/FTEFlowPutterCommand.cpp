#include "tutorial/training/putting/FTEFlowPutterCommand.h"

#include "core/commands/InputLock.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/ui/controls/Button.h"
#include "play/aim/aimer/AimGridController.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/world/minimap/MinimapCameras.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/minimap/MinimapPanel.h"
#include "play/world/objects/RenderObjectController.h"
#include "services/EventLogic.h"
#include "shop/equipment/ClubLogic.h"
#include "state/game/GameLogic.h"
#include "tutorial/state/FteEventLogic.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"
#include "tutorial/training/putting/FTEAimPuttCommand.h"
#include "tutorial/training/putting/FTEPuttReadTheGreenPanel.h"
#include "tutorial/training/putting/FTEPuttingCompleteCommand.h"
#include "tutorial/training/putting/FTEReadGreenCommand.h"
#include "tutorial/training/putting/FTEReversePuttViewCommand.h"
#include "tutorial/training/putting/FTETakePuttCommand.h"

FTEFlowPutterCommand::FTEFlowPutterCommand()
    : FTEFlowCommand({.courseId = "BP_14_DR_01",
                      .holes = "hole_2",
                      .mode = FTEStatusManager::FTEMode::Putting,
                      .training = FTEStatusManager::Training::Putting,
                      .header = "FTEPuttTitlePanel.title",
                      .title = "FTE2023.PuttingTraining.Title",
                      .body = "FTE2023.PuttingTraining.PuttingMessage",
                      .step = "PuttTrainging",
                      .leftEvent = "PuttingTrainingIntroSkipped"}) {}

bool FTEFlowPutterCommand::IsAPuttToResolve(AccuracyRegion region) {
  return region >= AccuracyRegion::Center && region <= AccuracyRegion::AccurateRight;
}

void FTEFlowPutterCommand::OnLoaded(bool isLoaded) {
  EventLogic::LogFTEEvent(isLoaded ? "PuttingTrainingLoaded" : "PuttingTrainingUnAbleToLoad");
}
Routine FTEFlowPutterCommand::OnTitleShown() {
  EventLogic::LogFTEEvent("PuttingTrainingIntroShow");
  FteEventLogic::LogSubStep("PuttTrainging", "Begin");
  co_return;
}
Routine FTEFlowPutterCommand::OnBegin() {
  EventLogic::LogFTEEvent("PutterTrainingIntroEntered");
  currentState = State::PlayingFTE;
  co_return;
}

void FTEFlowPutterCommand::PrepareMap() {
  // The lessons choose the view, so the player must not change it.
  minimapCommand->onMapCoverageLoaded.Add(this, [this] {
    if (!minimapCommand) return;
    minimapCommand->Panel()->CurrentCameraSetup().cameraButton->gameObject->SetActive(false);
    minimapCommand->Panel()->cameras->ShowAdditionalCameras(MinimapCameras::CameraDisplay::Hidden);
  });
}

void FTEFlowPutterCommand::PrepareShot() {
  GameLogic::ActiveShot().swingType = SwingType::Putt;
  ClubLogic::SetPutterDefs(SwingType::Putt);
}
void FTEFlowPutterCommand::OnShotDisplayed() {
  const RenderObjectController& objects = ShotScene::Objects();
  objects.aimGridController->SetEnabled(true);
  objects.ballController->RemoveTee();
}

Routine FTEFlowPutterCommand::Teach() {
  const InputLock map({minimapCommand});
  EventLogic::LogFTEEvent("PuttingTrainingIntroShow");
  co_await Give(FTEReversePuttViewCommand::Create(this, setupShotCommand, minimapCommand, marbrookPanel));
  setupShotCommand->SetupShotPanelVisibility(false);  // On a wide screen the panel would cover the hole.
  const auto green = Own(CreateFTEPuttReadTheGreenPanel());
  co_await Give(FTEReadGreenCommand::Create(this, marbrookPanel, green));
  const auto aim =
      co_await Give(FTEAimPuttCommand::Create(this, setupShotCommand, minimapCommand, marbrookPanel, green));
  green->Destroy();
  setupShotCommand->SetupShotPanelVisibility(true);

  for (bool isRepeated = false; !co_await Putt(aim->finalAimPosition, isRepeated); isRepeated = true) {
    if (const auto setup = std::exchange(setupShotCommand, nullptr)) setup->Destroy();
    co_await SetupShot();
    co_await NextFrame();
  }
  if (FTEStatusManager::IsFTEComplete()) co_return;
  co_await FTEStatusManager::SetFTESucceeded(Ref<BaseCommand>(this));
  EventLogic::LogFTEEvent("PuttingTrainingComplete");
  FteEventLogic::LogSubStep("PuttTrainging", "Complete");
}

static std::string MistakeOf(AccuracyRegion tap) {
  return tap == AccuracyRegion::MissLeft ? ZuzuStrings::HitTooEarly() : ZuzuStrings::HitTooLate();
}

RoutineOf<bool> FTEFlowPutterCommand::Putt(Vector3 aim, bool isRepeated) {
  const auto lesson = FTETakePuttCommand::Create(this, setupShotCommand, marbrookPanel, aim);
  activeCommand = lesson;
  lesson->Run();
  lesson->SetupShot();
  if (isRepeated) minimapCommand->FTEPuttView();
  co_await setupShotCommand->Wait();

  EndShotSetup();
  const AccuracyRegion tap = GameLogic::ActiveShot().accuracyRegion;
  const bool isStruck = IsAPuttToResolve(tap);
  if (isStruck) {
    if (!co_await ResolveShot()) co_return false;
  } else {
    minimapCommand->FTEPuttView();
    lesson->Reset();
    std::exchange(activeCommand, nullptr)->Destroy();
  }
  const auto next = co_await Give(isStruck ? FTEPuttingCompleteCommand::Create(this)
                                           : FTEPuttingCompleteCommand::CreateToTryAgain(this, MistakeOf(tap)));
  co_return next->result == FTEPuttingCompleteCommand::CommandResult::Continue;
}
