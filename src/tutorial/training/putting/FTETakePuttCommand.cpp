/*
 * Runs the lesson on putting power. OnRun switches the tutorial to putting and creates the hint
 * panel; SetupShot must follow, because it fetches the session's shot and meter parameters, fixes
 * the aim and subscribes to both. From then on those updates drive everything: power changes move
 * the panel's hints, and changes of the meter's state choose the panel's next step and the coach's
 * words.
 */
#include "tutorial/training/putting/FTETakePuttCommand.h"

#include "play/aim/SwingTypeDef.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/meter/SwingMeterCommand.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "tutorial/state/FTEMode.h"
#include "tutorial/training/coach/AccuracyCallout.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"
#include "tutorial/training/swing/FTEFirstShotPanel.h"

Ref<FTETakePuttCommand> FTETakePuttCommand::Create(BaseCommand* parent, SetupShotCommand* setup,
                                                   FTEMarbrookPanel* coach, const Vector3& aim) {
  const auto command = TypedBaseCommand::Create(parent);
  command->setupShotCommand = setup;
  command->marbrookPanel = coach;
  command->finalAimPosition = aim;
  return command;
}

void FTETakePuttCommand::OnRun() {
  // The panel reads this mode each time it draws or places its circles, so the mode has to be set
  // before the panel's Init.
  FTEStatusManager::SetFTEMode(FTEStatusManager::FTEMode::Putting);
  firstShotPanel = Own(CreateFTEFirstShotPanel());
  firstShotPanel->onStateChange.Add(this, [this](SwingMeterPanel::SwingMeterState state) {
    // The panel asks for Idle two seconds after a missed tap. The shot setup is held weakly and
    // may be gone by then.
    if (state == SwingMeterPanel::SwingMeterState::Idle && setupShotCommand) {
      setupShotCommand->swingMeterCommand->SwingMeterLock(true);
    }
  });
}

void FTETakePuttCommand::SetupShot() {
  SwingMeterCommand& meter = *setupShotCommand->swingMeterCommand;
  const auto& session = GameLogic::ActiveSession();
  shotParameters = session.shotParameters;
  swingMeterParameters = session.swingMeterParameters;
  setupShotCommand->AimerVisibility(true);
  shotParameters->aimPos = finalAimPosition;
  shotParameters->NotifyChanges(ShotParameters::EventFlags::AimPos);
  firstShotPanel->Init(&meter);  // Only now, because the slider's range depends on the aim.
  meter.SwingMeterLock(false);
  setupShotCommand->EnableCameraZoom();
  meter.SwingMeterInteractionVisibility(true);
  if (AimPanel* aimer = ShotScene::FindAimPanel()) aimer->EnableAimer(false);
  // Subscribed after the panel's Init, since the handlers make the panel use the meter it gets
  // there.
  shotParameters->onUpdate.Add(this, &FTETakePuttCommand::OnShotUpdate);
  swingMeterParameters->onUpdate.Add(this, &FTETakePuttCommand::OnSwingMeterUpdate);
  marbrookPanel->Init(MarbrookLogic::ExplainPuttPower());
}

void FTETakePuttCommand::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  // Both are weak references, and an update can still arrive after either has gone.
  if (!setupShotCommand || !marbrookPanel) return;
  SwingMeterCommand& meter = *setupShotCommand->swingMeterCommand;
  // The cases compare the whole value, not single bits, so an update that carries several flags at
  // once ends in the default case.
  switch (flags) {
    case SwingMeterParameters::SwingResultAnimation:
      CallOutAccuracy(shotParameters->accuracyRegion, *marbrookPanel, *firstShotPanel);
      break;
    case SwingMeterParameters::Active: firstShotPanel->SwingMeterActive(); break;
    case SwingMeterParameters::PracticeSwingStart:
      CallOutRunOut(*meter.swingMeterPanel, *marbrookPanel, *firstShotPanel);
      break;
    case SwingMeterParameters::Inactive:
      meter.SwingMeterInteractionVisibility(true);
      firstShotPanel->Reset();  // The meter ran out, so the hints start over.
      marbrookPanel->QueueAdvice(MarbrookLogic::ExplainPuttPower());
      if (AimPanel* aimer = ShotScene::FindAimPanel()) aimer->EnableAimer(false);
      break;
    case SwingMeterParameters::StartDownSwing:
      meter.SwingMeterInteractionVisibility(false);
      firstShotPanel->StartPuttSwing();
      break;
    default: break;
  }
}

// The target is a putt of ten feet, so each foot is 10 % of the target.
void FTETakePuttCommand::OnShotUpdate(const ShotParameters& shot, int flags) {
  if (!(flags & ShotParameters::EventFlags::Power)) return;
  // With a strength of 20 feet and the slider half pulled, share is 0.5 and feet is 10, so the
  // panel gets 100 % of the target while its label shows 50 %. Without a strength, the shot's
  // power is taken as the feet.
  const SwingTypeDef* strength = SwingMeterLogic::FindPuttStrength(shot);
  const float share = SwingMeterLogic::GetMeterPower(shot),
              feet = strength ? share * float(strength->feet) : shot.power;
  firstShotPanel->SetPowerVisuals(feet * 10, share * 100);
}

void FTETakePuttCommand::Reset() {
  firstShotPanel->Reset();
  marbrookPanel->Init(MarbrookLogic::ExplainPuttPower());
  marbrookPanel->Hide(true);
}

// Both pointers stay null if the command ends before SetupShot. Otherwise the session shares these
// objects and would go on calling a destroyed command.
void FTETakePuttCommand::Destroyed() {
  if (shotParameters) shotParameters->onUpdate.RemoveAll(this);
  if (swingMeterParameters) swingMeterParameters->onUpdate.RemoveAll(this);
}
