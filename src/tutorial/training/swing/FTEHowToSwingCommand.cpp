/*
 * Accompanies one guided swing by listening to the session's shot and meter parameters. Power
 * updates go to the hint panel, and the coach speaks only when they change the panel's state;
 * meter updates start the swing, call out its accuracy or begin the lesson again. The second shot
 * takes the same path with a shorter introduction, without the example animation and with the
 * coach hidden during the swing.
 */
#include "tutorial/training/swing/FTEHowToSwingCommand.h"

#include "play/aim/meter/SwingMeterCommand.h"
#include "play/aim/meter/SwingMeterInteractionPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "tutorial/training/coach/AccuracyCallout.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"
#include "tutorial/training/swing/FTEFirstShotPanel.h"
#include "tutorial/training/swing/FTESwingExampleAnimationPanel.h"

Ref<FTEHowToSwingCommand> FTEHowToSwingCommand::Create(BaseCommand* parent, SetupShotCommand* setup,
                                                       FTEMarbrookPanel* coach) {
  const auto command = TypedBaseCommand::Create(parent);
  command->setupShotCommand = setup;
  command->marbrookPanel = coach;
  return command;
}
Ref<FTEHowToSwingCommand> FTEHowToSwingCommand::CreateSecondShot(BaseCommand* parent, SetupShotCommand* setup,
                                                                 FTEMarbrookPanel* coach) {
  const auto command = Create(parent, setup, coach);
  command->isSecondShot = true;
  return command;
}

// Needs an active session and a shot setup with its meter. The panel's Init comes before Begin, so
// the hints are in their resting state when the coach starts to speak.
void FTEHowToSwingCommand::OnRun() {
  const auto& session = GameLogic::ActiveSession();
  shotParameters = session.shotParameters;
  swingMeterParameters = session.swingMeterParameters;
  shotParameters->onUpdate.Add(this, &FTEHowToSwingCommand::OnShotUpdate);
  swingMeterParameters->onUpdate.Add(this, &FTEHowToSwingCommand::OnSwingMeterUpdate);

  SwingMeterCommand& meter = *setupShotCommand->swingMeterCommand;
  firstShotPanel = Own(CreateFTEFirstShotPanel());
  firstShotPanel->Init(&meter);
  firstShotPanel->onStateChange.Add(this, &FTEHowToSwingCommand::OnStateChange);
  // The second shot leaves this pointer null, which is why the handlers check it before each use.
  if (!isSecondShot) {
    swingExamplePanel = Own(CreateFTESwingExampleAnimationPanel());
    swingExamplePanel->Init(meter.swingMeterInteractionPanel->FTEAnimationPosition());
  }
  Begin();
}

void FTEHowToSwingCommand::Begin() {
  // Used both at the start and after the meter has run out, so a retry opens with the same request
  // as the first try.
  marbrookPanel->QueueAdvice(isSecondShot ? MarbrookLogic::AskForSecondShot() : MarbrookLogic::ExplainSwingButton());
}

// The coach gives no advice during the second shot.
void FTEHowToSwingCommand::Advise(const MarbrookLogic::MarbrookAdivse& advice) {
  if (isSecondShot) {
    marbrookPanel->Hide(true);
  } else {
    marbrookPanel->Init(advice);
  }
}

void FTEHowToSwingCommand::OnSwingMeterUpdate(SwingMeterParameters& meter, int flags) {
  // The coach and the shot setup are held weakly, and the parameters can still send updates after
  // they are gone.
  if (!setupShotCommand || !marbrookPanel) return;
  SwingMeterCommand& command = *setupShotCommand->swingMeterCommand;
  // Compares the whole value, so only updates with exactly one of these flags are handled.
  switch (flags) {
    case SwingMeterParameters::SwingResultAnimation:
      CallOutAccuracy(shotParameters->accuracyRegion, *marbrookPanel, *firstShotPanel);
      break;
    case SwingMeterParameters::Active:
      Advise(MarbrookLogic::ExplainSwingPower());
      firstShotPanel->SwingMeterActive();
      if (swingExamplePanel) swingExamplePanel->Hide(true);
      break;
    case SwingMeterParameters::Inactive: {
      constexpr float halfSpeed = 2, fullSpeed = 1;
      command.SwingMeterInteractionVisibility(true);
      // Set each time the meter becomes inactive, so the next try gets a factor of 2 in the first
      // lesson and 1 in the second.
      meter.swingSpeedFactor = isSecondShot ? fullSpeed : halfSpeed;
      firstShotPanel->Reset();
      Begin();
      if (swingExamplePanel) swingExamplePanel->Hide(false);
      break;
    }
    case SwingMeterParameters::PracticeSwingStart:
      CallOutRunOut(*command.swingMeterPanel, *marbrookPanel, *firstShotPanel);
      break;
    case SwingMeterParameters::StartDownSwing:
      command.SwingMeterInteractionVisibility(false);
      Advise(MarbrookLogic::ExplainHitBall());
      firstShotPanel->StartSwing();
      break;
    default: break;
  }
}

void FTEHowToSwingCommand::OnShotUpdate(const ShotParameters& shot, int flags) {
  if (!(flags & ShotParameters::EventFlags::Power) || !marbrookPanel) return;
  const auto before = firstShotPanel->Slider();
  // A full swing has its target at the top of the slider, so one value serves as the share of the
  // target and as the label.
  firstShotPanel->SetPowerVisuals(shot.power, shot.power);
  const auto now = firstShotPanel->Slider();
  if (now == before) return;  // Don't repeat the advice while the player keeps pulling.
  // A pull from 75 to 85 changes Pressed to Target and asks the player to release; going on to 90
  // says nothing, and falling to 70 explains the power again. Changes to Off or SetAccuracy match
  // neither line.
  if (now == FTEFirstShotPanel::SliderState::Target) Advise(MarbrookLogic::ExplainReleaseToSwing());
  if (now == FTEFirstShotPanel::SliderState::Pressed) Advise(MarbrookLogic::ExplainSwingPower());
}

void FTEHowToSwingCommand::OnStateChange(SwingMeterPanel::SwingMeterState state) {
  // The panel raises this two seconds after a missed tap. Practice is ended first and the meter
  // locked afterwards, and the panel then resets itself.
  if (state != SwingMeterPanel::SwingMeterState::Idle || !setupShotCommand) return;
  setupShotCommand->swingMeterCommand->swingMeterPanel->OnPracticeEnd();
  setupShotCommand->swingMeterCommand->SwingMeterLock(true);
}

// The parameters are shared with the session and can outlive this command, so its handlers must
// go. The pointers are null if OnRun never came.
void FTEHowToSwingCommand::Destroyed() {
  if (shotParameters) shotParameters->onUpdate.RemoveAll(this);
  if (swingMeterParameters) swingMeterParameters->onUpdate.RemoveAll(this);
}
