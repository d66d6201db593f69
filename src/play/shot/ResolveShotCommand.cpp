#include "play/shot/ResolveShotCommand.h"

#include "avatar/model/AvatarGameController.h"
#include "core/strings/StringTable.h"
#include "net/api/game/EncryptedHitBallRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "play/aim/putt/PuttPreview.h"
#include "play/shot/HitBallRequest.h"
#include "play/shot/SendTurnCommand.h"
#include "play/shot/ShotScene.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/flight/Commentary.h"
#include "play/shot/flight/PlayTrajectoryCommand.h"
#include "play/shot/flight/ResolveShotPanel.h"
#include "play/shot/flight/ShotDisplayPanel.h"
#include "play/shot/messages/ShotMessageCommand.h"
#include "play/shot/offers/HoleInOneChallengeMessageCommand.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/sound/SoundLogicPlay.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/CameraPan.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/rules/HitBallOutcome.h"
#include "state/game/session/PlayerGameSession.h"
#include "ui/PanelLogic.h"

namespace {
constexpr double progressPanelWaitTime = 3;                              // seconds until the reply counts as late
constexpr double excellentDisplayDelay = 3.5, normalDisplayDelay = 0.5;  // seconds that the swing stays visible
constexpr double pauseAtRest = 1, minPostShotTime = 1.5;                 // `minPostShotTime` includes the banners
constexpr double longestWaitForEvents = 5;

std::optional<ResolveShotCommand::Result> FindVenueResult(const Request& refused) {
  if (FailedWith(refused, ServerError::NotEnoughCoins)) return ResolveShotCommand::Result::NotEnoughCoins;
  if (FailedWith(refused, ServerError::VenuePlaceLost)) return ResolveShotCommand::Result::PlayerDisconnected;
  if (FailedWith(refused, ServerError::NoVenueGame)) return ResolveShotCommand::Result::GameNotFound;
  return std::nullopt;
}

// The venue shows its own messages for these errors.
bool IsNews(const Request& refused) { return !GameLogic::IsPlayedWithOthers() || !FindVenueResult(refused); }

bool IsPerfectDrive(const ShotParameters& shot) {
  const auto club = EquipmentDefRepository::Find<ClubDef>(shot.clubId);
  return shot.accuracyRegion == AccuracyRegion::Center && GameLogic::Round().hasTurns &&
         Commentary::IsTee(shot.startSurfaceId) && club && club->clubClass == "Driver";
}

double SecondsIfTurnBased(double seconds) { return GameLogic::Round().hasTurns ? seconds : 0; }
}  // namespace

Routine ResolveShotCommand::RunInternal() {
  // While an open screen delays the flight, the server's game is already a stroke ahead.
  SendTurnCommand::KeepGameOf(this);
  PuttPreview* preview = ShotScene::Objects().puttPreview;
  if (preview && preview->gameObject->IsActive() && GameLogic::PuttPreviewEnabled()) preview->Disable();

  if (IsPerfectDrive(GameLogic::ActiveShot())) StartRoutine(AnnouncePerfectDrive());
  const auto request = CreateHitBallRequest(GameLogic::Game(), GameLogic::ActiveShot(), isMulligan);
  if (!co_await SendShot(request)) co_return co_await HandleRefusal(request);
  const LocalHitBallData& reply = request->response->data;
  if (Trajectory::Read(reply.gamePath, {}, reply.gameFps).IsEmpty()) co_return co_await FailUnreadableShot();

  if (setup) StartRoutine(FadeSetupOut());
  const std::shared_ptr<const ShotResult> shot = GameLogic::HandleLocalHitBall(reply);
  cameraChanges = CameraLogic::PrepareCameraChanges(*shot, avatarCoverageDef);
  co_await Swing(shot);
  StartRoutine(ShowDistances());
  co_await PlayFlight(shot);

  const Seconds postShotPause(SecondsIfTurnBased(minPostShotTime));
  co_await Call(ShotMessageCommand::Create(this));
  if (reply.isBattleOver == 1) result = Result::BattleOver;
  if (reply.hioChallengeResult && !reply.hioChallengeResult->userId.empty()) {
    co_await Call(HoleInOneChallengeMessageCommand::Create(this, *reply.hioChallengeResult));
  }
  GameLogic::ActiveSession().isHioChallengeActive = false;
  co_await postShotPause;
  ReleaseCameraPlan();
}

RoutineOf<bool> ResolveShotCommand::SendShot(Ref<EncryptedHitBallRequest> request) {
  const SendOptions options{.message = StringTable::GetString("ResolveShot"),
                            .allowCancel = CancelFlags::AfterError,
                            .minimumProgressPanelTime = progressPanelWaitTime,
                            .shouldShowFailure = IsNews};
  const auto timer = StartRoutine(HideSetupWhenLate());
  bool isPlayed = false;
  if (isFTE) {  // strokes in a lesson don't count, so the request needn't be repeated
    isPlayed = co_await Send(this, request, options);
  } else {
    isPlayed = (co_await Call(SendTurnCommand::Create(this, request, options)))->isAccepted;
  }
  timer->Stop();
  co_return isPlayed;
}

Routine ResolveShotCommand::HideSetupWhenLate() {
  co_await Seconds(progressPanelWaitTime);
  if (setup) setup->SetState(SetupShotCommand::State::WaitingForResolveShot);
}

Routine ResolveShotCommand::HandleRefusal(Ref<EncryptedHitBallRequest> request) {
  if (GameLogic::IsMultiplayer() && SendTurnCommand::MeansTurnIsOver(*request)) co_await WaitForEvents();
  result = GameLogic::IsVelMoraGame() ? FindVenueResult(*request).value_or(Result::Fail) : Result::Fail;
}

// Waits for the events that say how the game has moved on. Their handlers end this command.
Routine ResolveShotCommand::WaitForEvents() {
  onWaitForEvents.Raise();
  co_await Seconds(longestWaitForEvents);
}

// The server has counted the stroke, so it must not be sent again: the round goes on from the saved game.
Routine ResolveShotCommand::FailUnreadableShot() {
  result = Result::Fail;
  co_await Call(ErrorDialogCommand::Create(this, StringTable::GetString("ResolveShot.UnreadableTitle"),
                                           StringTable::GetString("ResolveShot.UnreadableBody")));
}

Routine ResolveShotCommand::AnnouncePerfectDrive() {
  co_await Seconds(1);
  SoundLogic::PlayVoiceOver("PerfectDriverHit");
}

Routine ResolveShotCommand::FadeSetupOut() {
  setup->SetState(SetupShotCommand::State::ResolvingShot);
  co_await Seconds(PanelLogic::PerfectShotActive() ? excellentDisplayDelay : normalDisplayDelay);
  if (!setup) co_return;
  co_await setup->HidePanel(panelFadeTime);
  setup->Destroy();
}

// The distances take the place of the shot set-up, once its panel has gone.
Routine ResolveShotCommand::ShowDistances() {
  while (setup) co_await NextFrame();
  const auto panel = Own(CreateResolveShotPanel());
  panel->isFTE = isFTE;
  PanelLogic::FadeIn(*panel, panelFadeTime / 2);
}

// Returns when the club hits the ball.
Routine ResolveShotCommand::Swing(std::shared_ptr<const ShotResult> shot) {
  const RenderObjectController& objects = ShotScene::Objects();
  if (SwingDeviceLogic::ShouldDisplayAvatar()) {
    objects.avatarController->PlayDownswing();
    co_await objects.avatarController->WaitForDownSwing(AvatarGameController::BlockMode::Contact);
  }
  const ShotParameters& swing = *shot->shotParameters;
  GameCamera::Instance()->pan->LookAt(objects.ball, CameraPan::Move::Blend);
  objects.ballController->OnSwingContact(swing.startSurfaceId, swing.swingType, swing.power);
  SoundLogic::PlayNormalSwingAudio(*shot, objects.ball);
  onBallContact.Raise();
}

Routine ResolveShotCommand::PlayFlight(std::shared_ptr<const ShotResult> shot) {
  playTrajectoryCommand = PlayTrajectoryCommand::Create(this, shot, cameraChanges, shotPanel);
  playTrajectoryCommand->isFTE = isFTE;
  playTrajectoryCommand->onBallAcceleration.Add(this, [this](bool isHeld) { onBallAcceleration.Raise(isHeld); });
  co_await playTrajectoryCommand->RunAndWait();
  onBallAtRest.Raise();
  co_await Seconds(SecondsIfTurnBased(pauseAtRest));
  playTrajectoryCommand->Destroy();
}

void ResolveShotCommand::OnSuspend() {
  if (playTrajectoryCommand) playTrajectoryCommand->Pause();
}
void ResolveShotCommand::OnResume() {
  if (playTrajectoryCommand) playTrajectoryCommand->Unpause();
}

void ResolveShotCommand::ReleaseCameraPlan() { CameraLogic::CleanupCameraChanges(std::exchange(cameraChanges, {})); }

void ResolveShotCommand::Destroyed() {
  if (setup) setup->Destroy();
  ReleaseCameraPlan();
}
