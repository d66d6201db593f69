#include "play/shot/setup/SetupShotCommand.h"

#include "core/app/ApplicationLogic.h"
#include "debug/panels/ShotDebug.h"
#include "engine/ui/Sprite.h"
#include "play/aim/SwingSource.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "play/aim/green/PuttViewCommand.h"
#include "play/aim/meter/PuttGuide.h"
#include "play/aim/meter/SwingMeterCommand.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/aim/putt/PreviewShotCommand.h"
#include "play/aim/putt/PuttVisualizationCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/world/HoleSession.h"
#include "play/world/objects/ArrowGUI.h"
#include "play/world/objects/CourseTargets.h"
#include "play/world/objects/RenderObjectController.h"
#include "shop/equipment/balls/PurchaseBallCommand.h"
#include "shop/gear/boosts/PurchaseSlowBoostPanel.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/session/GameSessionLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/FTEMode.h"
#include "tutorial/training/tips/FTEReverseCamCommand.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"
#include "venue/VelMoraLogic.h"
#include "venue/play/VelmoraBallPromoCommand.h"
#include "venue/room/VelMoraRoomCommand.h"

static void ShowAimedTarget(bool isShown) {
  if (CourseTargets* targets = ShotScene::Objects().targets) targets->ShowAim(isShown);
}

Routine SetupShotCommand::RunInternal() {
  *latest = this;
  StartSwingSource();
  ShotScene::FindAimPanel()->onPressed.Add(this, &SetupShotCommand::OnAimerPressed);
  if constexpr (ApplicationLogic::isDebugClient) ShotDebug::AddTo(*this);
  CreatePanel();
  StartAids();
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(this, &SetupShotCommand::OnSwingMeterUpdate);
  ApplicationEventManager::onScrollWheel->Add(this, &SetupShotCommand::ScrollThroughClubs);

  for (;;) {
    const std::string clicked = co_await NextClick();
    if (TakesClicks()) co_await HandleClick(clicked);
  }
}

void SetupShotCommand::StartSwingSource() {
  swingSource = SwingSource::CreateForDevice(this);
  swingMeterCommand = Ref<SwingMeterCommand>(dynamic_cast<SwingMeterCommand*>(&*swingSource));
  swingSource->onComplete.Add(this, &SetupShotCommand::OnSwingTaken);
  swingSource->Run();
}

void SetupShotCommand::CreatePanel() {
  setupShotPanel = Own(SwingDeviceManager::IsPhigolfMode() ? CreatePhigolfSetupShotPanel() : CreateSetupShotPanel());
  setupShotPanel->isFTE = FTEStatusManager::IsFTE();
  if (swingMeterCommand)
    setupShotPanel->SetSlowBoostAnchor(swingMeterCommand->swingMeterPanel->display->centerline->gameObject);
  if (const auto due = GameLogic::ShouldShowPurchaseBall(); due != BallPurchaseNotification::None) OfferBalls(due);
  if (FTEStatusManager::IsFTE()) setupShotPanel->purchaseSlowBoostPanel->Activate(false);
}

void SetupShotCommand::StartAids() {
  if (GameLogic::IsVelMoraGame()) {
    VelMoraRoomCommand::onRoomNotify->Add(this, &SetupShotCommand::VelmoraRoomNotification);
    VelmoraRoomNotification(VelMoraLogic::IsGameActive() ? VenueRoomNotification::Active
                                                         : VenueRoomNotification::Pending);
    if (VelMoraLogic::IsOn15thShot()) {
      const auto promotion = VelmoraBallPromoCommand::Create(this);
      promotion->OnAnimationComplete.Add(this, [this] { setupShotPanel->ActivateVelmoraPromoGlow(); });
      promotion->Run();
    }
  }
  UpdateAimer();
  if (GameSessionLogic::ActiveHoleIsOnGreen() && FTELogic::ShowPuttTips() && !FTEStatusManager::IsFTE()) {
    reverseCamCommand =
        FTEReverseCamCommand::Create(this, miniMapCommand, swingMeterCommand, ShotScene::FindAimPanel());
    reverseCamCommand->Run();
  }
  if (GameLogic::PuttVisualizationEnabled()) {
    puttVisualizationCommand =
        PuttVisualizationCommand::Create(this, GameLogic::ActiveGameSession(), GameLogic::Game().ActiveHoleSession(),
                                         GameLogic::ActiveSession().shotParameters);
    puttVisualizationCommand->Run();
  }
}

void SetupShotCommand::VelmoraRoomNotification(VenueRoomNotification notice) {
  using enum VenueRoomNotification;
  if (notice == Pending || notice == Active) {
    UpdateAimer();
    setupShotPanel->Hide(notice == Pending);
  } else if (notice == GameComplete || notice == WaitingForNextGame) {
    ShowAimedTarget(false);
    SetupShotPanelVisibility(false);
    AimerVisibility(false);
  }
}

void SetupShotCommand::Update() {
  const RenderObjectController* objects = RenderObjectController::Instance();
  if (objects && objects->arrowGui) objects->arrowGui->shouldUseAlternateMargin = !GetShotPanelVisibility();
}

void SetupShotCommand::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  if (flags & SwingMeterParameters::Active) state = State::SwingMeterActive;
  if (flags & SwingMeterParameters::PracticeSwingStart) state = State::PracticeSwing;
  if (flags & SwingMeterParameters::PracticeSwingComplete) {
    state = State::Normal;
    CountPracticeSwing();
  }
  if (flags & SwingMeterParameters::Inactive) state = State::Normal;
  if (flags & (SwingMeterParameters::Active | SwingMeterParameters::Inactive)) UpdateAimer();
  if (flags & SwingMeterParameters::SwingFactor) setupShotPanel->EnableBuyBoost();
  CloseSlowBoostPanel();
}

// Who lets the meter run out a second time may not know that it wants a tap.
void SetupShotCommand::CountPracticeSwing() {
  if (practiceSwingCounter == 2 && !FTEStatusManager::IsFTE()) {
    setupShotPanel->ActivateTapHere(swingMeterCommand->swingMeterPanel);
  } else {
    ++practiceSwingCounter;
  }
}

void SetupShotCommand::OnAimerPressed(bool isPressed) {
  onAimer.Raise(isPressed);
  swingSource->OnAimer(isPressed);
}

// Whatever changes, this alone decides whether the course answers: not during a swing, nor while something else has the
// input.
void SetupShotCommand::UpdateAimer() {
  const bool answers = state == State::Normal && !IsInputLocked() && !VelMoraLogic::IsWaitingForGame();
  if (AimPanel* aimer = ShotScene::FindAimPanel()) aimer->EnableAimer(answers);
  ShowAimedTarget(answers);
}

void SetupShotCommand::SetLockInputInternal(bool isLocked) {
  if (swingSource) swingSource->Lock(isLocked);
  UpdateAimer();
}

void SetupShotCommand::OnSwingTaken(BaseCommand*) {
  if (purchaseBallCommand) purchaseBallCommand->SetVisible(false);
  StopRoutines();
  if (clickListener) clickListener->DetachAll();
  StartRoutine(WaitForPuttingViewToComplete());
}

Routine SetupShotCommand::WaitForPuttingViewToComplete() {
  if (GameLogic::IsInAdvancedPuttingView()) SwingMeterLogic::SwingMeterPuttViewTerminate();
  while (GameLogic::IsInAdvancedPuttingView()) co_await NextFrame();
  Exit();
}

void SetupShotCommand::OnExit() {
  ApplicationEventManager::onScrollWheel->RemoveAll(this);  // the club is chosen
  if (puttVisualizationCommand && puttVisualizationCommand->IsRunning()) puttVisualizationCommand->Exit();
}

bool SetupShotCommand::GetShotPanelVisibility() const {
  return setupShotPanel && setupShotPanel->gameObject->IsActive();
}

void SetupShotCommand::SetupShotPanelVisibility(bool isVisible) {
  if (setupShotPanel) setupShotPanel->Activate(isVisible);
}

void SetupShotCommand::AimerVisibility(bool isVisible) {
  if (AimPanel* aimer = ShotScene::FindAimPanel()) aimer->Activate(isVisible);
}

void SetupShotCommand::EnableCameraZoom() {
  if (setupShotPanel) setupShotPanel->EnableButtons(true);
}

void SetupShotCommand::UpdateSwingPanel() {
  CloseSlowBoostPanel();
  if (!swingMeterCommand) return;
  if (OptionsLogic::Options().puttingPowerEnabled.Get()) {
    swingMeterCommand->swingMeterPanel->putts->CalculatePuttPowerBand(false);
  } else {
    DisablePowerbandTip();
  }
}

void SetupShotCommand::SetState(State newState) {
  if (newState != State::ResolvingShot && newState != State::WaitingForResolveShot) return;
  SetupShotPanelVisibility(newState == State::ResolvingShot);
  swingSource->SetVisible(newState == State::ResolvingShot);
  setupShotPanel->purchaseSlowBoostPanel->Activate(false);
  CloseSlowBoostPanel();
}

Routine SetupShotCommand::HidePanel(float duration) {
  PanelLogic::FadeOut(*setupShotPanel, duration);
  StartRoutine(swingSource->HidePanel(duration));
  co_await Seconds(duration);
}

void SetupShotCommand::OnSuspend() {
  if (VelMoraLogic::IsWaitingForGame()) return;
  ShowAimedTarget(false);
  SetupShotPanelVisibility(false);
  AimerVisibility(false);
  SuspendMany({swingSource, previewShotCommand, previewPuttCommand});
  DestroyChooser();
  CloseSlowBoostPanel();
  if (previewPuttCommand) previewPuttCommand->Destroy();
}

void SetupShotCommand::OnResume() {
  if (VelMoraLogic::IsWaitingForGame()) return;
  ShowAimedTarget(true);
  SetupShotPanelVisibility(true);
  AimerVisibility(true);
  ResumeMany({swingSource});
  swingSource->Lock(IsInputLocked());
  setupShotPanel->purchaseSlowBoostPanel->Reset();
  if (FTEStatusManager::CurrentMode() != FTEStatusManager::FTEMode::Driving) setupShotPanel->EnableButtons(true);
  ResumeMany({previewShotCommand});
  if (clickListener) clickListener->PopAll();  // keys that were meant for the screen in front
}

void SetupShotCommand::Destroyed() {
  if (clickListener) clickListener->DetachAll();
  // After a mulligan the next set-up can begin in the frame in which this one ends.
  const bool hasSuccessor = *latest && *latest != this;
  if (hasSuccessor || GameLogic::IsVelMoraGame()) return;
  if (AimPanel* aimer = ShotScene::FindAimPanel()) aimer->EnableAimer(false);
}
