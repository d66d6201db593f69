#include "play/aim/meter/SwingMeterCommand.h"

#include "avatar/model/AvatarGameController.h"
#include "play/aim/meter/PuttGuide.h"
#include "play/aim/meter/SwingMeterInteractionPanel.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "play/sound/SoundLogicPlay.h"
#include "play/world/objects/RenderObjectController.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "tutorial/state/FTEMode.h"
#include "ui/PanelLogic.h"
#include "venue/VelMoraLogic.h"
#include "venue/room/VelMoraRoomCommand.h"

Routine SwingMeterCommand::RunInternal() {
  shot = GameLogic::ActiveSession().shotParameters;
  swingMeterParameters = GameLogic::ActiveSession().swingMeterParameters;

  swingMeterPanel = Own(CreateSwingMeterPanel());
  swingMeterPanel->onPracticeSwing.Add(this, &SwingMeterCommand::OnPracticeSwing);
  swingMeterPanel->Init();
  swingMeterInteractionPanel = Own(CreateSwingMeterInteractionPanel());
  swingMeterInteractionPanel->Init(swingMeterPanel);
  swingMeterParameters->onUpdate.Add(this, &SwingMeterCommand::OnUpdate);
  if (GameLogic::IsVelMoraGame()) {
    VelMoraRoomCommand::onRoomNotify->Add(this, &SwingMeterCommand::VelmoraRoomNotification);
  }
  if (VelMoraLogic::IsWaitingForGame()) SetVisible(false);

  co_await Until([this] { return !waitingForSwing; });
}

// A swing must not go on unseen behind a menu, where any press would count as its tap. The other screens hear that it
// has ended when they are back.
void SwingMeterCommand::OnSuspend() {
  if (swingMeterPanel && swingMeterPanel->IsSwinging()) {
    wasSwingCutOff = true;
    swingMeterPanel->Reset();
  }
  if (!VelMoraLogic::IsWaitingForGame()) SetVisible(false);
}
void SwingMeterCommand::OnResume() {
  if (!VelMoraLogic::IsWaitingForGame()) SetVisible(true);
  if (std::exchange(wasSwingCutOff, false)) SwingMeterLogic::SwingMeterInactive();
}
void SwingMeterCommand::Destroyed() {
  if (swingMeterParameters) swingMeterParameters->onUpdate.RemoveAll(this);
  VelMoraRoomCommand::onRoomNotify->RemoveAll(this);
}

void SwingMeterCommand::SwingMeterLock(bool isLocked) {
  if (reverseCamCommand || !FTEStatusManager::IsFTE()) SwingMeterInteractionVisibility(!isLocked);
  if (!swingMeterPanel) return;
  isLocked ? swingMeterPanel->Lock() : swingMeterPanel->Unlock();
}
// A lesson decides by itself when the meter is free again. A tip during a round doesn't.
void SwingMeterCommand::MakeWay(bool isCovered) {
  using enum FTEStatusManager::FTEMode;
  SwingMeterInteractionVisibility(!isCovered);
  const auto mode = FTEStatusManager::CurrentMode();
  const bool isLesson = !reverseCamCommand && mode != NonFTE && mode != UnguidedShot;
  if (isCovered || !isLesson) SwingMeterLock(isCovered);
}
void SwingMeterCommand::SetVisible(bool isVisible) {
  PanelLogic::SetPanelVisibility(swingMeterPanel, isVisible);
  SwingMeterInteractionVisibility(isVisible);
}
void SwingMeterCommand::SwingMeterInteractionVisibility(bool isVisible) {
  PanelLogic::SetPanelVisibility(swingMeterInteractionPanel, isVisible);
}

Routine SwingMeterCommand::HidePanel(float duration) {
  PanelLogic::FadeOut(*swingMeterPanel, duration / 2);
  co_await NextFrame();
}

void SwingMeterCommand::PlayPowerGlowEffect(bool onTarget) { swingMeterPanel->PlayPowerBandGlowEffect(onTarget); }

void SwingMeterCommand::OnUpdate(SwingMeterParameters&, int flags) {
  switch (flags) {
    case SwingMeterParameters::SwingResultAnimation: {
      // In the driving lesson a miss doesn't count: the player swings again.
      const bool isMiss =
          shot->accuracyRegion == AccuracyRegion::MissLeft || shot->accuracyRegion == AccuracyRegion::MissRight;
      if (!isMiss || FTEStatusManager::CurrentMode() != FTEStatusManager::FTEMode::Driving) waitingForSwing = false;
      break;
    }
    case SwingMeterParameters::PreviewStart: swingMeterPanel->StartPreview(); break;
    case SwingMeterParameters::ShowPreview: SwingMeterLock(false); break;
    case SwingMeterParameters::PreviewComplete:
      swingMeterInteractionPanel->Reset();
      swingMeterPanel->ResetPreviewMode();
      swingMeterPanel->putts->SetPuttPreviewMarker();
      swingMeterPanel->putts->DisplayPreviewMarker(shot->previewPower >= 0);
      SwingMeterLogic::SwingMeterInactive();
      break;
    default: break;
  }
}

void SwingMeterCommand::OnPracticeSwing() { StartRoutine(PlayPracticeSwing()); }
Routine SwingMeterCommand::PlayPracticeSwing() {
  const Ref<RenderObjectController> world(RenderObjectController::Instance());
  const Ref<AvatarGameController> avatar(world ? static_cast<AvatarGameController*>(world->avatarController) : nullptr);
  if (avatar) {
    avatar->PlayDownswing();
    co_await avatar->WaitForDownSwing(AvatarGameController::BlockMode::Contact);
    if (world) SoundLogic::PlayPracticeSwingAudio(*shot, world->ball);
    if (avatar) co_await avatar->WaitForDownSwing(AvatarGameController::BlockMode::Complete);
  }
  co_await Seconds(0.5);
  swingMeterPanel->OnPracticeEnd();
}

void SwingMeterCommand::VelmoraRoomNotification(VenueRoomNotification notice) {
  using enum VenueRoomNotification;
  if (notice == Pending || notice == GameComplete || notice == WaitingForNextGame) SetVisible(false);
  if (notice == Active) SetVisible(true);
}

void SwingMeterCommand::ApplicationFocused(bool focused) {
  if (focused && waitingForSwing) StartRoutine(AbandonSwing());
}
// Nobody can time a swing that went on while they were away.
Routine SwingMeterCommand::AbandonSwing() {
  co_await EndOfFrame();
  if (!waitingForSwing) co_return;
  if (swingMeterInteractionPanel) swingMeterInteractionPanel->Reset();
  if (swingMeterPanel) {
    if (!ErrorTrackingManager::BreadCrumbAssert(swingMeterPanel->isPanelInitialized,
                                                "SwingMeterCommand.OnApplicationPauseHandler",
                                                "isPanelInitialized == false")) {
      co_await swingMeterPanel->StartUp();
    }
    swingMeterPanel->Reset();
  }
  SwingMeterLogic::SwingMeterInactive();
}
