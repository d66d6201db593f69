#include "venue/room/VelMoraRoomCommand.h"

#include "avatar/model/AvatarGameController.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/title/BackDropCommand.h"
#include "net/api/multiplayer/RemoveActiveVelMoraGameRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Request.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollingInterval.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "options/sound/MusicCommand.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/VenueHUD.h"
#include "play/shot/ShotScene.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/camera/LoadCoverageCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "services/ErrorTrackingManager.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "social/chat/MPChatCommand.h"
#include "social/invitations/InvitationManager.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/ShotDefaults.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTEMode.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/play/PlayVelMoraGameCommand.h"
#include "venue/room/RoomManagementCommand.h"
#include "venue/room/VelMoraLobbyCommand.h"
#include "venue/room/VelMoraMessageCommand.h"
#include "venue/scene/VelMoraController.h"

using enum VenueRoomNotification;
using GameState = VelmoraGameSession::GameState;

static void Tell(VenueRoomNotification notification) { VelMoraRoomCommand::onRoomNotify->Raise(notification); }

static const MobileConfig::VelmoraDR& VenueConfig() { return MobileConfigRepository::Vars().velMoraDriveRange; }

Ref<VelMoraRoomCommand> VelMoraRoomCommand::Create(BaseCommand* parent, bool isPlayerRejoining) {
  const auto command = TypedBaseCommand::Create(parent);
  command->playerRejoined = isPlayerRejoining;
  return command;
}

void VelMoraRoomCommand::OnRun() {
  FTEStatusManager::SetFTEMode(FTEStatusManager::FTEMode::NonFTE);
  for (const std::string& userId : ActiveActors()) StartRoutine(SendGetProfile(userId));
  messageCommand = VelMoraMessageCommand::Create(this);
  messageCommand->Run();
  hudCommand = HUDCommand::Create(this);
  hudCommand->Run();
  hudCommand->Refresh();
  UpdateChatCommand();
  StartRoutine(StagePlayer(false));

  RavorerRequestQueueCommand::Instance().onNotification.Add(this,
                                                            &VelMoraRoomCommand::OnRavorerRequestQueueNotification);
  polling = PollingInterval::Add(this, VenueConfig().pollingPeriod);
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &VelMoraRoomCommand::OnRavorerEventReceived);
  HookLocalEvents();
  BeginGame();
  if (MusicCommand* music = MusicCommand::Instance()) music->StopAndFadeMusic(MusicCommand::MusicMode::VelMora);

  // What has happened while the range was loading says how the room stands.
  VelmoraGameSession& room = *VelMoraLogic::Session();
  if (room.isPlaceLost) {
    const bool hasHost = room.gameSettings.roomType == RoomType::Private;
    StartRoutine(hasHost ? QuitAfterNotice("quon.removed.title", "quon.removed.text")
                         : QuitAfterNotice("quon.disconnect.title", "quon.disconnect.body"));
    return;
  }
  for (const auto& event : std::exchange(room.missedEvents, {})) {
    OnRavorerEventReceived(*event);
    playVelMoraGameCommand->HandleEvent(*event);
  }
  if (playerRejoined || room.state == GameState::Active) return;
  if (room.state == GameState::Pending) {
    if (lobbyCommand) return;
    Tell(Pending);
    StartLobby();
  } else if (ActiveActors().empty()) {
    Tell(Waiting);
    messageCommand->AddMessage(MessageState::WaitingForPlayers);
  }
}

void VelMoraRoomCommand::HookLocalEvents() {
  hudCommand->onNotify.Add(this, [this](HUDCommand::Notification notification) {
    if (notification == HUDCommand::Notification::MainMenu) StartRoutine(RemovePlayerFromRoom());
    if (notification == HUDCommand::Notification::Activated) {
      if (chatCommand) chatCommand->KeepChatHidden(true);
      SuspendMany({chatCommand, messageCommand});
    }
    if (notification == HUDCommand::Notification::Deactivated) {
      ResumeMany({chatCommand, messageCommand});
      if (chatCommand) {
        chatCommand->KeepChatHidden(false);
        chatCommand->ShowPanels();
      }
    }
  });
  VelMoraController::OnScoreDisplay->Add(this, [this] { StartRoutine(ShowScores()); });
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(
      this, [this](SwingMeterParameters&, int) { ResetInputTimeout(); });
  OptionsLogic::OnChatOptionChange->Add(this, [this](auto&&...) {
    UpdateChatCommand();
    SuspendMany({chatCommand});
  });
  RoomManagementCommand::OnInvitationSent->Add(
      this, [this](const std::vector<std::string>& userIds) { StartRoutine(CancelInvites(userIds)); });
}
void VelMoraRoomCommand::UnhookLocalEvents() {
  if (hudCommand) hudCommand->onNotify.RemoveAll(this);
  if (chatCommand) chatCommand->onActivity.RemoveAll(this);
  VelMoraController::OnScoreDisplay->RemoveAll(this);
  if (GameLogic::HasGameSession()) GameLogic::ActiveSession().swingMeterParameters->onUpdate.RemoveAll(this);
  OptionsLogic::OnChatOptionChange->RemoveAll(this);
  RoomManagementCommand::OnInvitationSent->RemoveAll(this);
}
void VelMoraRoomCommand::StopListening() {
  RavorerRequestQueueCommand::Instance().onNotification.RemoveAll(this);
  RavorerRequestHandler::Instance().onEventReceived.RemoveAll(this);
  if (polling) polling->Remove();
}
void VelMoraRoomCommand::Destroyed() {
  UnhookLocalEvents();
  StopListening();
}

// ---- The game

void VelMoraRoomCommand::BeginGame() {
  playVelMoraGameCommand = PlayVelMoraGameCommand::Create(this, hudCommand, chatCommand);
  playVelMoraGameCommand->onComplete.Add(this, [this](BaseCommand*) { OnPlayGameCommandComplete(); });
  playVelMoraGameCommand->Run();
  playVelMoraGameCommand->OnShotBegin.Add(this, [this] { StartRoutine(StagePlayer(true)); });
}

Routine VelMoraRoomCommand::StagePlayer(bool isAimerVisible) {
  const int staging = ++stagings;
  GameLogic::MoveActivePlayerToTee();
  GameLogic::SetVelmoraShotDefaults();
  const CoverageDef* view = CameraLogic::FindAvatarCamera();
  const bool isShown =
      view && GameCamera::Instance()->activeCoverageDef == *view && CoverageLoaderCache::Contains(*view);
  if (view && !isShown) {
    const auto loader = LoadCoverageCommand::Create(this, *view, LoadCoverageCommand::Flags::Activate);
    loader->onComplete.Add(this, [](BaseCommand*) { CameraLogic::SetPanForShotSetup(); });
    co_await Call(loader);
  }
  if (staging != stagings) co_return;  // the next one has begun
  RenderObjectController& objects = ShotScene::Objects();
  if (objects.avatarController) objects.avatarController->SetTransparent(false);
  objects.SetupHole();
  objects.SetupShot(GameLogic::ActiveSession().shotParameters, isAimerVisible);
}

// As soon as the points have risen from the target
Routine VelMoraRoomCommand::ShowScores() {
  co_await Seconds(1);
  if (!hudCommand) co_return;
  hudCommand->venue->VelmoraUpdateScores();
  hudCommand->venue->CheckForSystemMessages(PlayerLogic::CurrentPlayer()->userId);
}

void VelMoraRoomCommand::ShowGolfer() { StartRoutine(StagePlayer(false)); }

void VelMoraRoomCommand::OnLastShotTaken() {
  ShowGolfer();
  messageCommand->AddMessage(MessageState::LastShotTaken);
  Tell(LastShotTaken);
}
// Also while a game is on that the player only watches
void VelMoraRoomCommand::OnWaitingForNextGame() {
  const bool isPending = VelMoraLogic::Session()->state == GameState::Pending;
  if (isPending || playVelMoraGameCommand->IsLocalGameComplete()) return;
  messageCommand->AddMessage(MessageState::WaitForNextGame);
  Tell(WaitingForNextGame);
}
void VelMoraRoomCommand::OnWaitingForGameStart() {
  if (VelMoraLogic::IsGameActive() || playVelMoraGameCommand->IsLocalGameComplete()) return;
  messageCommand->AddMessage(MessageState::WaitingOnGameStart);
}
void VelMoraRoomCommand::OnWaitingForPlayers(bool ignoreGameState) {
  const GameState state = VelMoraLogic::Session()->state;
  const bool isBetweenGames = state != GameState::Active && state != GameState::Pending &&
                              !(playVelMoraGameCommand && playVelMoraGameCommand->IsLocalGameComplete());
  if (ignoreGameState || isBetweenGames) messageCommand->AddMessage(MessageState::WaitingForPlayers);
}
void VelMoraRoomCommand::HandleRoomTimerExpired() {
  if (playVelMoraGameCommand && playVelMoraGameCommand->IsLocalGameComplete()) return;
  Tell(WaitingForNextGame);
  messageCommand->AddMessage(MessageState::WaitForNextGame);
}

// ---- The countdown

void VelMoraRoomCommand::StartLobby() {
  const RenderObjectController& objects = ShotScene::Objects();
  constexpr const char* where = "VelMoraRoomCommand::StartLobby";
  if (ErrorTrackingManager::BreadCrumbAssert(bool(objects.aimPanel), where, "aimPanel is null")) {
    objects.aimPanel->EnableAimer(false);
  }
  if (ErrorTrackingManager::BreadCrumbAssert(bool(objects.aim), where, "aim is null")) objects.aim->SetActive(false);
  if (lobbyCommand) return;
  const VelmoraGameSession& room = *VelMoraLogic::Session();
  lobbyCommand = VelMoraLobbyCommand::Create(this, room.startTime, messageCommand, playVelMoraGameCommand);
  lobbyCommand->onComplete.Add(this, [this](BaseCommand*) { OnLobbyComplete(); });
  for (const auto& player : room.opponents) messageCommand->PlayerJoinedRoom(*player);
  lobbyCommand->Run();
}
void VelMoraRoomCommand::EndLobby() {
  const auto lobby = std::exchange(lobbyCommand, nullptr);
  if (!lobby) return;
  lobby->onComplete.RemoveAll(this);
  lobby->StopLobbyTimer();
  lobby->Destroy();
}
void VelMoraRoomCommand::OnLobbyComplete() {
  const bool hasExpired = lobbyCommand->result == VelMoraLobbyCommand::Result::Expired;
  EndLobby();
  if (!hasExpired) {
    StartRoutine(RemovePlayerFromRoom());
  } else if (!VelMoraLogic::IsGameActive() && !playVelMoraGameCommand->IsLocalGameComplete()) {
    Tell(Waiting);
    messageCommand->AddMessage(MessageState::WaitingForPlayers);
  }
}

// ---- Leaving

// Who can't be reached leaves, once.
RoutineOf<bool> VelMoraRoomCommand::SendRequest(Ref<Request> request) {
  if (co_await Send(this, request, {.showProgress = false, .allowCancel = CancelFlags::AfterError})) co_return true;
  StartRoutine(RemovePlayerFromRoom());
  co_return false;
}
static Ref<Request> Removal() {
  const auto request = New<RemoveActiveVelMoraGameRequest>();
  request->userId = PlayerLogic::CurrentPlayer()->userId;
  return request;
}
Routine VelMoraRoomCommand::RemovePlayerFromRoom() {
  if (std::exchange(isLeaving, true)) co_return;
  // Without an answer the player leaves all the same: the server frees the place later.
  co_await Send(this, Removal(), {.showProgress = false, .allowCancel = CancelFlags::AfterError});
  co_await QuitRoom(true);
}

Routine VelMoraRoomCommand::QuitRoom(bool showsAdvert) {
  if (std::exchange(isQuitting, true)) co_return;
  isLeaving = true;
  GameLogic::Game().isComplete = true;
  ClientSession::Instance().chatMessages.clear();
  if (showsAdvert && AdLogic::ShowPostGameAdsOnPlatform()) {
    co_await Call(ShowInterstitialAdVideoCommand::Create(this, InterstitialAdVideoPlacement::LoadGame));
  }
  StopListening();
  RavorerRequestHandler::Instance().ClearActorSessionId();
  if (!Parent()) {
    VelMoraLogic::Session()->state = GameState::Destroyed;
    if (MusicCommand* music = MusicCommand::Instance()) music->StopAndFadeMusic(MusicCommand::MusicMode::UI);
    BackDropCommand::CreateAndRun(nullptr, false);
    TopMainMenuCommand::Create(nullptr, nullptr)->Run();
  }
  Exit();
  Destroy();
}

Routine VelMoraRoomCommand::QuitAfterNotice(std::string title, std::string text) {
  using StringTable::GetString;
  if (std::exchange(isLeaving, true)) co_return;
  UnhookLocalEvents();
  SuspendChildCommands();
  co_await Call(
      ConfirmDialogCommand::CreateWithSingleButton(this, GetString(title), GetString(text), GetString("continueTxt")));
  co_await QuitRoom(false);
}

Routine VelMoraRoomCommand::JoinOtherGame() {
  if (std::exchange(isLeaving, true)) co_return;
  co_await Send(this, Removal(), {.showProgress = false, .allowCancel = CancelFlags::AfterError});
  GameLogic::Game().isComplete = true;
  StopListening();
  RavorerRequestHandler::Instance().ClearActorSessionId();
  VelMoraLogic::Session()->state = GameState::Destroyed;
  BackDropCommand::CreateAndRun(nullptr, false);
  InvitationManager::GetJoinCommand()->Run();
  Destroy();
}

void VelMoraRoomCommand::OnPlayGameCommandComplete() {
  const auto game = std::exchange(playVelMoraGameCommand, nullptr);
  if (!game) return;
  const auto result = game->result;
  game->OnShotBegin.RemoveAll(this);
  game->Destroy();
  switch (result) {
    case PlayVelMoraGameCommand::Result::Aborted: StartRoutine(RemovePlayerFromRoom()); break;
    case PlayVelMoraGameCommand::Result::JoinGame: StartRoutine(JoinOtherGame()); break;
    case PlayVelMoraGameCommand::Result::Disconnected:
      StartRoutine(QuitAfterNotice("quon.disconnect.title", "quon.disconnect.body"));
      break;
    default: break;
  }
}

// ---- Who does nothing loses the place.

void VelMoraRoomCommand::ResetInputTimeout() {
  const bool isPrivate = VelMoraLogic::Session()->gameSettings.roomType == RoomType::Private;
  if ((isPrivate ? VenueConfig().privateRoomTimeOut : VenueConfig().roomTimeOut) < 0 || isLeaving) return;
  if (inputTimeout) inputTimeout->Stop();
  inputTimeout = StartRoutine(TimeInputOut());
}
Routine VelMoraRoomCommand::TimeInputOut() {
  const bool isPrivate = VelMoraLogic::Session()->gameSettings.roomType == RoomType::Private;
  co_await Seconds(isPrivate ? VenueConfig().privateRoomTimeOut : VenueConfig().roomTimeOut);
  if (isLeaving) co_return;
  StopListening();
  SendBehind(nullptr, Removal(), {.showProgress = false, .showFailureMessage = false});
  co_await QuitAfterNotice("error.header.timedOut", "error.text.timedOut");
}

// ---- The chat

void VelMoraRoomCommand::UpdateChatCommand() {
  if (chatCommand) {
    chatCommand->onActivity.RemoveAll(this);
    chatCommand->Destroy();
    chatCommand = nullptr;
  }
  if (!OptionsLogic::Options().chatEnabled.Get()) return;
  chatCommand = MPChatCommand::Create(this);
  chatCommand->Run();
  hudCommand->SetChatCommand(chatCommand);
  if (playVelMoraGameCommand) playVelMoraGameCommand->SetChatCommand(chatCommand);
  chatCommand->onActivity.Add(this, &VelMoraRoomCommand::OnChatActivity);
}
void VelMoraRoomCommand::OnChatActivity(bool isClosing) {
  isClosing ? ResumeMany({messageCommand}) : SuspendMany({messageCommand});
  hudCommand->DisablePanels(isClosing, true);
  ResetInputTimeout();
}
void VelMoraRoomCommand::AddSystemMessage(const std::string& text) {
  if (chatCommand) chatCommand->AddVelMoraSystemMessage(VelMoraLogic::SystemMessagePrefix() + text);
}
