#include "venue/play/PlayVelmoraShotCommand.h"

#include "core/app/FrontEnd.h"
#include "core/app/JexSceneManager.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/ResolveShotCommand.h"
#include "play/shot/ShotScene.h"
#include "play/shot/flight/ShotDisplayPanel.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/minimap/MinimapPanel.h"
#include "play/world/objects/RenderObjectController.h"
#include "social/chat/MPChatCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/play/VelMoraCameraCommand.h"
#include "venue/room/VenueRoom.h"

Ref<PlayVelmoraShotCommand> PlayVelmoraShotCommand::Create(BaseCommand* parent, HUDCommand* hudCommand,
                                                           VelMoraCameraCommand* cameraCommand) {
  const auto command = TypedBaseCommand::Create(parent);
  command->hudCommand = hudCommand;
  command->cameraCommand = cameraCommand;
  return command;
}

void PlayVelmoraShotCommand::OnRun() {
  state = State::Active;
  VenueRoom::onRoomNotify->Add(this, &PlayVelmoraShotCommand::OnRoomNotify);
  RenderObjectController& objects = ShotScene::Objects();
  const bool takesPart = VelMoraLogic::IsLocalPlayerActive();
  if (takesPart) {
    hudCommand->Refresh();
    objects.BeginShotSetup(GameLogic::ActiveSession().shotParameters, true, true);
  } else {
    objects.aim->SetActive(false);
  }
  objects.aimPanel->EnableAimer(takesPart);
  state = State::SetupShot;
  hudCommand->BeginShotSetup();
  if (takesPart) SetUpShot();
}

void PlayVelmoraShotCommand::SetUpShot() {
  setupShotCommand = SetupShotCommand::Create(this);
  setupShotCommand->onAimer.Add(
      this, [this](bool isPressed) { LockWhile(isPressed, aiming, {hudCommand, MPChatCommand::Running()}); });
  setupShotCommand->onComplete.Add(this, [this](BaseCommand*) {
    setupShotCommand->onAimer.RemoveAll(this);
    setupShotCommand->onComplete.RemoveAll(this);
    cameraCommand->ResetCameraZoom();
    EndShotSetup();
    OnEndShotSetup.Raise();
    StartCoroutineWithSuspend(ResolveShot());
  });
  setupShotCommand->Run();
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(this, &PlayVelmoraShotCommand::OnSwingMeterUpdate);
}

void PlayVelmoraShotCommand::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  using Flags = SwingMeterParameters::EventFlags;
  if (flags & (Flags::Active | Flags::Inactive))
    LockWhile(flags & Flags::Active, swinging, {hudCommand, MPChatCommand::Running()});
}

void PlayVelmoraShotCommand::EndShotSetup() {
  const State ended = std::exchange(state, State::None);
  const bool hasScene =
      RenderObjectController::Instance() && !JexSceneManager::IsLevelLoading() && !isApplicationQuitting;
  if (ended == State::None || !GameLogic::HasGameSession()) return;
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.RemoveAll(this);
  if (!hasScene) return;
  if (ended == State::SetupShot && hudCommand) hudCommand->EndShotSetup();
  ShotScene::Objects().EndShotSetup(GameLogic::ActiveSession().shotParameters);
}

Routine PlayVelmoraShotCommand::ResolveShot() {
  using Resolved = ResolveShotCommand::Result;
  if (!VelMoraLogic::IsGameActive()) co_return End(Result::GameEnded);
  isResolving = true;
  // No event reports the end of a completed swing, or the release of an aimer that was still held.
  for (Ref<::Run>* busy : {&swinging, &aiming}) LockWhile(false, *busy, {});
  const auto resolve = ResolveShotCommand::Create(this);
  resolve->setup = setupShotCommand;
  resolve->panelFadeTime = 1;
  if (const CoverageDef* view = CameraLogic::FindAvatarCamera()) resolve->avatarCoverageDef = *view;
  resolve->onBallAcceleration.Add(this, [this, resolve = Weak<ResolveShotCommand>(resolve)](bool isHeld) {
    resolve->LockWhile(isHeld, accelerating, {hudCommand});
  });
  co_await Call(resolve);
  setupShotCommand = nullptr;
  VelmoraGameSession& room = *VelMoraLogic::Session();
  switch (resolve->result) {
    case Resolved::Ok: co_return End(Result::ShotComplete);
    case Resolved::Fail: co_return FrontEnd::Restart();
    case Resolved::NotEnoughCoins:
      room.state = VelmoraGameSession::GameState::None;
      co_return End(Result::NotEnoughCoinsForShot);
    case Resolved::PlayerDisconnected:
      room.state = VelmoraGameSession::GameState::None;
      co_return End(Result::Disconnected);
    case Resolved::GameNotFound: co_return End(Result::GameNotFound);
    default: break;
  }
}

void PlayVelmoraShotCommand::End(Result how) {
  result = how;
  Exit();
}

// A ball in the air still finishes its flight.
void PlayVelmoraShotCommand::OnRoomNotify(VenueRoomNotification notification) {
  if (notification == VenueRoomNotification::GameComplete && !isResolving) End(Result::GameEnded);
}
