/*
 * Shows another player's shot, from following the aim to the flight of the ball. RunInternal opens
 * the setup and waits, while Handle feeds in server events: setups change the active shot, and the
 * first hit or gimme becomes the outcome. A hit is then played as a rising power bar, a swing and
 * a flight; a gimme shows a message instead. Counting is separate from showing, so the owner can
 * still count an outcome when it breaks off the display. Everything the setup and the camera plan
 * hold is released on destruction too.
 */
#include "multiplayer/game/PlayRemoteShotCommand.h"

#include <algorithm>

#include "avatar/model/AvatarGameController.h"
#include "core/app/JexSceneManager.h"
#include "core/strings/StringTable.h"
#include "menu/ShowPopupMessagesCommand.h"
#include "multiplayer/turn/PlayRemoteShotConcedePuttCommand.h"
#include "net/events/EventCode.h"
#include "net/events/GameEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "play/aim/choice/WatchedPlayer.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/ShotResult.h"
#include "play/shot/ShotScene.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/flight/PlayTrajectoryCommand.h"
#include "play/shot/flight/ResolveShotPanel.h"
#include "play/shot/flight/ShotDisplayPanel.h"
#include "play/shot/messages/ShotMessageCommand.h"
#include "play/sound/SoundLogicPlay.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/CameraPan.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "player/profile/ShowProfileCommand.h"
#include "services/ErrorTrackingManager.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/rules/HitBallOutcome.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"

namespace {
constexpr float panelFadeTime = 0.5F, powerTime = 1;
using Flags = ShotParameters::EventFlags;

// An event carries just an actor number. The active room turns it into a user id, and the game
// turns that into a session; the result is null if there is no room or no such actor.
std::shared_ptr<PlayerGameSession> SenderOf(const BaseEvent& event) {
  const auto& room = ClientSession::Instance().activeRavorerGame;
  const auto sender = room ? RavorerLogic::FindActorByNum(*room, event.sourceActorNum) : nullptr;
  return sender ? GameLogic::Game().FindPlayerGameSessionByPlayerId(sender->userId) : nullptr;
}
bool ComesFromActivePlayer(const BaseEvent& event) {
  const auto sender = SenderOf(event);
  // The null check matters: an unknown sender would otherwise match a game without an active
  // session.
  return sender && sender == GameLogic::Game().activePlayerGameSession;
}

// Only a hit produces a ShotResult. A gimme is counted as well but returns null.
std::shared_ptr<const ShotResult> Count(const BaseEvent& outcome) {
  if (const auto* hit = outcome.As<ShotHitBallEvent>()) return GameLogic::HandleRemoteHitBall(hit->data);
  if (const auto* gimme = outcome.As<ShotGimmeEvent>()) GameLogic::HandleRemoteGimme(gimme->data);
  return nullptr;
}

bool IsElsewhere(const Vector3& first, const Vector3& second) {
  const Vector3 way = first - second;
  // Compares squared lengths, so positions less than 0.00001 apart count as equal and cause no
  // change notification.
  return glm::dot(way, way) >= 1e-10F;
}
}  // namespace

Routine PlayRemoteShotCommand::RunInternal() {
  BeginSetup();
  co_await Until([this] { return IsResolving(); });

  if (outcome->Is(EventCode::ShotGimme)) {
    EndSetup();
    CountOutcome();
    const std::string name = GameLogic::Game().ActivePlayer()->username;
    co_await Call(ShowPopupMessagesCommand::Create(this, StringTable::GetFormattedString("multiplayer.gimme", name)));
    co_return;
  }
  // Points at the data inside the event but shares ownership of the whole event, so the data lives
  // as long as this pointer.
  const std::shared_ptr<const RemoteHitBallData> hit(outcome, &outcome->As<ShotHitBallEvent>()->data);
  co_await AnimatePower(hit);
  EndSetup();
  // Counting yields the result that the flight is played from, so it has to come first.
  co_await PlayFlight(CountOutcome());
  co_await Call(ShotMessageCommand::Create(this));
}

void PlayRemoteShotCommand::Handle(const std::shared_ptr<const BaseEvent>& event) {
  if (const auto* setup = event->As<BroadcastShotSetupEvent>()) return FollowSetup(*setup);
  ErrorTrackingManager::LeaveEventBreadcrumb("PlayRemoteShotCommand.OnRavorerEventReceived", *event);
  // The first outcome stands; later ones are ignored.
  if (outcome) return;
  outcome = event;
  GameLogic::StopShotTimer();  // also while a menu covers the game, as the menu closes when the clock stops
}

std::shared_ptr<const ShotResult> PlayRemoteShotCommand::CountOutcome() {
  // Both RunInternal and the owner's clean-up call this. The flag is set only once an outcome
  // exists, and from then on further calls return null without counting again.
  return outcome && !std::exchange(isCounted, true) ? Count(*outcome) : nullptr;
}

bool PlayRemoteShotCommand::CountUnseen(const BaseEvent& event) {
  if (!event.Is(EventCode::ShotHitBall) && !event.Is(EventCode::ShotGimme)) return false;
  GameSession& game = GameLogic::Game();
  const auto sender = SenderOf(event);
  // The sender must be the active player or the announced next one. The latter covers a turn that
  // has moved on before this client has followed.
  const bool isNext = ComesFromActivePlayer(event) || event.sourceActorNum == game.nextUserActorNum;
  if (!sender || !isNext) return false;
  ErrorTrackingManager::LeaveEventBreadcrumb("PlayRemoteShotCommand.OnRavorerEventReceived", event);
  // Set before counting, so that the stroke is applied with its sender as the active player.
  game.activePlayerGameSession = sender;
  Count(event);
  return true;
}

// The set-up

void PlayRemoteShotCommand::BeginSetup() {
  isSettingUp = true;
  concedePuttCommand = PlayRemoteShotConcedePuttCommand::Create(this);
  concedePuttCommand->Run();

  avatarCoverageDef = GameCamera::Instance()->activeCoverageDef;
  // Keeps the coverage locked during the setup. EndSetup must unlock the same one, which is why it
  // is remembered in a field.
  if (avatarCoverageDef) CoverageLoaderCache::Lock(*avatarCoverageDef);
  ShotScene::Objects().BeginShotSetup(GameLogic::ActiveSession().shotParameters, false, false);
  minimapCommand->Reset();
  if (hudCommand->shotPanel) hudCommand->shotPanel->FadeOut();
  GameLogic::StartShotTimer();
  StartCoroutineWithSuspend(WatchSetup());
  hudCommand->MultiplayerClockActive(true);
}

void PlayRemoteShotCommand::EndSetup() {
  // Does its work once per setup, as both the normal course and Destroyed call it.
  if (!std::exchange(isSettingUp, false)) return;
  if (avatarCoverageDef) CoverageLoaderCache::Unlock(*avatarCoverageDef);
  if (concedePuttCommand && concedePuttCommand->GetState() < State::Exited) concedePuttCommand->Exit();
  // The lock and the concession command are released in any case. The steps below need a game and
  // a scene, which may be gone when the command is destroyed while leaving the game.
  if (!GameLogic::HasGameSession() || JexSceneManager::IsLevelLoading() || isApplicationQuitting) return;
  GameLogic::StopShotTimer();
  if (hudCommand) hudCommand->MultiplayerClockActive(false);
  if (minimapCommand) {
    if (GameLogic::IsOnGreen(true)) minimapCommand->ResetCameraZoom();
    minimapCommand->EndShotSetup();
  }
  if (!RenderObjectController::Instance()) return;
  ShotScene::Objects().EndShotSetup(GameLogic::ActiveSession().shotParameters);
  // Without an outcome the shot was broken off, and there are no distances to show.
  if (IsResolving()) StartCoroutineWithSuspend(ReplaceSetupPanel());
}

Routine PlayRemoteShotCommand::WatchSetup() {
  setupShotPanel = Own(CreateSetupShotPanel());
  if (FTELogic::ShowOpponentProfile()) {
    setupShotPanel->watched->DisplayProfileTip();
    SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::OpponentProfile)->RunAndDestroy();
  }
  const auto clicks = setupShotPanel->CreateSetupShotListener(true);
  while (setupShotPanel) {
    // The panel can be destroyed during this wait, so it is tested before the clicks, and again
    // afterwards.
    co_await Until([this, clicks = &*clicks] { return !setupShotPanel || !clicks->IsEmpty(); });
    if (setupShotPanel && clicks->Pop()->name == "Button_View_Profile") ShowProfile();
  }
}

void PlayRemoteShotCommand::ShowProfile() {
  setupShotPanel->watched->OnShowProfile();
  hudCommand->ShowProfile(ShowProfileCommand::Create(hudCommand, GameLogic::Game().ActivePlayer()));
}

void PlayRemoteShotCommand::FollowSetup(const BroadcastShotSetupEvent& event) {
  if (!ComesFromActivePlayer(event)) return;
  const auto& setup = event.parameters;
  ShotParameters& shot = GameLogic::ActiveShot();
  int flags = Flags::None;
  // The exchange stores the new value and returns the old one, so the flag is set only by a real
  // change. All changes of one event go out in a single notification.
  if (std::exchange(shot.isFlagstickVisible, setup.flagstick) != setup.flagstick) flags = Flags::FlagToggle;
  flags |= TakeOver(setup.aimPos, setup.clubId, setup.swingType, setup.swingType);
  if (flags != Flags::None) shot.NotifyChanges(flags);
}

// Returns flags for the changed values. Clubs that this client doesn't know are ignored.
int PlayRemoteShotCommand::TakeOver(const Vector3& aimPos, const std::string& clubId, SwingType swingType,
                                    SwingType putterGroup) {
  ShotParameters& shot = GameLogic::ActiveShot();
  int flags = Flags::None;
  if (IsElsewhere(shot.aimPos, aimPos)) {
    shot.aimPos = aimPos;
    flags |= Flags::AimPos;
  }
  if (clubId != shot.clubId && EquipmentDefRepository::Find<ClubDef>(clubId)) {
    shot.clubId = clubId;
    flags |= Flags::ClubId;
  }
  if (swingType != shot.swingType) {
    // The putter definitions are set before the new swing type. A setup passes its own swing type
    // as the group, a hit passes Putt.
    ClubLogic::SetPutterDefs(putterGroup);
    shot.swingType = swingType;
    flags |= Flags::SwingType;
  }
  return flags;
}

// The shot

// The power rises as if the player were swinging.
Routine PlayRemoteShotCommand::AnimatePower(std::shared_ptr<const RemoteHitBallData> hit) {
  // Brings the shot to its final aim and club in case the last setup differed. These flags go out
  // with the first power update; later updates carry only the power.
  int flags = TakeOver(hit->aimPos, hit->clubId, hit->swingType, SwingType::Putt);
  const double begin = Clock::Time();
  for (float part = 0;;) {
    // With a power of 0.8, a quarter of a second gives 0.2. The limit of 1 makes the last step set
    // exactly the power of the hit, however long the frame was.
    part = std::min(float(Clock::Time() - begin) / powerTime, 1.0F);
    ShotParameters& shot = GameLogic::ActiveShot();
    shot.power = hit->power * part;
    shot.NotifyChanges(std::exchange(flags, Flags::None) | Flags::Power);
    if (part >= 1) co_return;
    co_await NextFrame();
  }
}

// Replaces the setup panel with the distances.
Routine PlayRemoteShotCommand::ReplaceSetupPanel() {
  if (setupShotPanel) {
    PanelLogic::FadeOut(*setupShotPanel, panelFadeTime);
    co_await Seconds(panelFadeTime);
    setupShotPanel->Destroy();
  }
  resolveShotPanel = Own(CreateResolveShotPanel());
  PanelLogic::FadeIn(*resolveShotPanel, panelFadeTime / 2);
}

Routine PlayRemoteShotCommand::PlayFlight(std::shared_ptr<const ShotResult> shot) {
  cameraChanges = CameraLogic::PrepareCameraChanges(*shot, avatarCoverageDef.value_or(CoverageDef()));
  const RenderObjectController& objects = ShotScene::Objects();
  if (SwingDeviceLogic::ShouldDisplayAvatar()) {
    objects.avatarController->PlayDownswing();
    // Waits for the moment of contact, so that the ball and the sound start together with the
    // club's impact.
    co_await objects.avatarController->WaitForDownSwing(AvatarGameController::BlockMode::Contact);
  }
  const ShotParameters& swing = *shot->shotParameters;
  objects.ballController->OnSwingContact(swing.startSurfaceId, swing.swingType, swing.power);
  GameCamera::Instance()->pan->LookAt(objects.ball, CameraPan::Move::Cut);
  SoundLogic::PlayNormalSwingAudio(*shot, objects.ball);
  co_await Call(PlayTrajectoryCommand::Create(this, shot, cameraChanges, nullptr));
  ReleaseCameraPlan();
}

// The exchange leaves an empty plan behind, so a later call from Destroyed doesn't clean up the
// same changes twice.
void PlayRemoteShotCommand::ReleaseCameraPlan() { CameraLogic::CleanupCameraChanges(std::exchange(cameraChanges, {})); }

void PlayRemoteShotCommand::OnSuspend() {
  SuspendChildCommands();
  PanelLogic::SetPanelVisibility(setupShotPanel, false);
  PanelLogic::SetPanelVisibility(resolveShotPanel, false);
}
void PlayRemoteShotCommand::OnResume() {
  ResumeChildCommands();
  PanelLogic::SetPanelVisibility(setupShotPanel, true);
  PanelLogic::SetPanelVisibility(resolveShotPanel, true);
}

// Covers a shot stopped at any point: it ends a setup that is still open and releases a camera
// plan whose flight didn't finish.
void PlayRemoteShotCommand::Destroyed() {
  EndSetup();
  ReleaseCameraPlan();
}
