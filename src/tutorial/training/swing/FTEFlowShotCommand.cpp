/*
 * Leads through the swing training as one routine: a guided shot, an explanation of accuracy, a
 * second guided shot with less help, the aiming lesson, and a shot alone. Each shot is repeated
 * until it succeeds, and the tutorial status is set between the parts. A lesson that accompanies a
 * shot runs beside the shot's setup, whereas Give is awaited until its lesson is over.
 */
#include "tutorial/training/swing/FTEFlowShotCommand.h"

#include "core/commands/InputLock.h"
#include "play/aim/meter/SwingMeterCommand.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/world/minimap/MinimapCommand.h"
#include "services/EventLogic.h"
#include "tutorial/state/FteEventLogic.h"
#include "tutorial/training/aim/FTEAimCommand.h"
#include "tutorial/training/aim/FTEMapZoomCommand.h"
#include "tutorial/training/aim/FTEUnguidedShotCommand.h"
#include "tutorial/training/coach/FTECaddieTipCommand.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"
#include "tutorial/training/swing/FTEAccuracyCommand.h"
#include "tutorial/training/swing/FTEHowToSwingCommand.h"

FTEFlowShotCommand::FTEFlowShotCommand()
    : FTEFlowCommand({.courseId = "PH8_11_DR_01",
                      .holes = "hole_1",
                      .mode = FTEStatusManager::FTEMode::Driving,
                      .training = FTEStatusManager::Training::Swing,
                      .header = "FTETitlePanel.title",
                      .title = "FTE2023.WelcomeToSwingTraining",
                      .body = "FTE2023.LearnTheBasics",
                      .step = "SwingTrainging",
                      .leftEvent = "SwingTrainingIntroSkipped"}) {}

Routine FTEFlowShotCommand::SetStatus(MobileFTEStatus status) {
  return FTEStatusManager::SetFteStatus(Ref<BaseCommand>(this), status);
}

Routine FTEFlowShotCommand::OnTitleShown() {
  FteEventLogic::LogSubStep("SwingTrainging", "Begin");
  return SetStatus(MobileFTEStatus::WelcomeShown);
}
void FTEFlowShotCommand::OnTitleAnswered() { FteEventLogic::LogSwingTrainingStart(); }
void FTEFlowShotCommand::PrepareMap() { minimapCommand->Display(false); }  // hidden until its lesson

// Every attempt uses up the shot that was set up, so a new SetupShot stands between any two
// attempts, after a success as well as after a failure. The first attempt relies on a shot that is
// already set up when this routine starts.
Routine FTEFlowShotCommand::Teach() {
  using enum MobileFTEStatus;
  while (!co_await TakeGuidedShot(false)) co_await SetupShot();

  co_await SetupShot();
  HoldSwingBack();
  co_await Give(FTEAccuracyCommand::Create(this, marbrookPanel));
  co_await SetStatus(AccuracyDialogCompleted);
  while (!co_await TakeGuidedShot(true)) co_await SetupShot();

  co_await SetStatus(SecondShotCompleted);
  co_await SetupShot();
  co_await LearnToAim();
  while (!co_await ShootAlone()) {
    co_await NextFrame();
    co_await SetupShot();
  }
  FteEventLogic::LogSubStep("SwingTrainging", "Complete");
  EventLogic::LogFTEEvent("SwingTrainingComplete");
}

// Prevents a swing while a lesson explains something.
void FTEFlowShotCommand::HoldSwingBack() {
  setupShotCommand->swingMeterCommand->SwingMeterLock(true);
  // Locking the meter is not enough, because the slider still works on a locked meter.
  setupShotCommand->swingMeterCommand->SwingMeterInteractionVisibility(false);
}

RoutineOf<bool> FTEFlowShotCommand::TakeGuidedShot(bool isSecond) {
  setupShotCommand->swingMeterCommand->SwingMeterLock(true);  // The slider works even if the meter is locked.
  setupShotCommand->swingMeterCommand->SwingMeterInteractionVisibility(true);
  activeCommand = isSecond ? FTEHowToSwingCommand::CreateSecondShot(this, setupShotCommand, marbrookPanel)
                           : FTEHowToSwingCommand::Create(this, setupShotCommand, marbrookPanel);
  // Not awaited: the lesson only reacts to the meter, and it is the shot's setup that tells when
  // the player has swung.
  activeCommand->Run();
  co_await setupShotCommand->Wait();
  EndShotSetup();
  // The result becomes the answer to the loop in Teach, where false sets up another try of the
  // same lesson.
  co_return co_await ResolveShot();
}

Routine FTEFlowShotCommand::LearnToAim() {
  co_await Give(FTEMapZoomCommand::Create(this, setupShotCommand, minimapCommand, marbrookPanel));
  // Lives until the end of the routine, so it spans the status change and the whole aiming lesson.
  const InputLock map({minimapCommand});
  co_await SetStatus(MobileFTEStatus::CameraZoomed);
  co_await Give(FTEAimCommand::Create(this, setupShotCommand, minimapCommand, marbrookPanel));
}

RoutineOf<bool> FTEFlowShotCommand::ShootAlone() {
  activeCommand = FTEUnguidedShotCommand::Create(this, setupShotCommand, minimapCommand, marbrookPanel);
  activeCommand->Run();
  co_await setupShotCommand->Wait();
  EndShotSetup();
  // A failed shot returns here, before the status is set and before the caddie's tip.
  if (!co_await ResolveShot()) co_return false;
  co_await SetStatus(MobileFTEStatus::AimedShotAttempted);
  const auto caddie = co_await Give(FTECaddieTipCommand::Create(this));
  // Any result other than Continue counts as a failed attempt, so Teach sets up the shot once
  // more.
  co_return caddie->result == FTECaddieTipCommand::CommandResult::Continue;
}
