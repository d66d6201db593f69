/*
 * Sets up the HUD, the chat, the polling and the game for a room, then works through what the
 * server sends. Polled events are appended to the session's inbox; ReadInbox takes them from the
 * front one by one, and HandleNextEvent gives each to the room first and then to the running game.
 * Local events from the HUD, the chat and the swing meter come in beside this queue. The ways out
 * share the flag isLeaving, so the first one wins and later ones end at once. They tell the server
 * before EndRoom clears the session id, and finish by destroying the command.
 */
#include "venue/room/VelMoraRoomCommand.h"

#include "avatar/model/AvatarGameController.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "engine/object/Clock.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/title/BackDropCommand.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "net/api/multiplayer/RemoveActiveVelMoraGameRequest.h"
#include "net/events/EventCode.h"
#include "net/events/EventList.h"
#include "net/events/GameEvents.h"
#include "net/events/PlayerEvents.h"
#include "net/events/ReactTo.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Request.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollingInterval.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "options/sound/MusicCommand.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/VenueHUD.h"
#include "play/shot/ShotScene.h"
#include "play/shot/setup/ShotDefaults.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/camera/LoadCoverageCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/RenderObjectPlayers.h"
#include "services/EventLogic.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "social/chat/ChatLogic.h"
#include "social/chat/MPChatCommand.h"
#include "social/invitations/InvitationManager.h"
#include "state/game/GameLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "tutorial/state/FTEMode.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "venue/VelMoraEventHandlers.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/play/PlayVelMoraGameCommand.h"
#include "venue/room/BetweenGames.h"
#include "venue/room/RoomManagementCommand.h"
#include "venue/room/RoomPlayers.h"
#include "venue/scene/VelMoraController.h"

// The session and its active game are looked up on each call and dereferenced unchecked, so these
// helpers may be used only while a room exists.
static RavorerGame& Room() { return *ClientSession::Instance().activeRavorerGame; }
static VelmoraGameSession& RoomSession() { return *VelMoraLogic::Session(); }
static void Notify(VenueRoomNotification notification) { VelMoraRoomCommand::onRoomNotify->Raise(notification); }
static const MobileConfig::VelmoraDR& VenueConfig() { return MobileConfigRepository::Vars().velMoraDriveRange; }

Ref<VelMoraRoomCommand> VelMoraRoomCommand::Create(BaseCommand* parent, bool isPlayerRejoining) {
  const auto command = TypedBaseCommand::Create(parent);
  // Read by ReadInbox: a rejoining player gets no wait state, because the rejoin event brings the
  // state of the game.
  command->playerRejoined = isPlayerRejoining;
  return command;
}

void VelMoraRoomCommand::OnRun() {
  FTEStatusManager::SetFTEMode(FTEStatusManager::FTEMode::NonFTE);
  players = gameObject->Add<RoomPlayers>(this);
  players->onArrival.Add(this, [this](const Player& player) { betweenGames->ShowArrival(player); });
  players->onFailure.Add(this, [this] { StartRoutine(RemovePlayerFromRoom()); });  // leaves if a profile fails to load
  players->LoadAll();
  betweenGames = gameObject->Add<BetweenGames>(this);
  betweenGames->onAborted.Add(this, [this] { StartRoutine(RemovePlayerFromRoom()); });
  hudCommand = HUDCommand::Create(this);
  hudCommand->Run();
  hudCommand->Refresh();
  OptionsLogic::Options().chatBlocked.Set(false);  // the main menu does this, but a rejoining player skips it
  UpdateChatCommand();
  StartRoutine(StagePlayer(false));

  RavorerRequestQueueCommand::Instance().onNotification.Add(this,
                                                            &VelMoraRoomCommand::OnRavorerRequestQueueNotification);
  // Suppresses the prompt for a saved round, which is still there afterwards.
  RavorerRequestQueueCommand::Instance().AddSavedGameHandler(this);
  polling = PollingInterval::Add(this, VenueConfig().pollingPeriod);
  // Events are only queued here, not handled. Whatever arrives while RestoreGame is waiting
  // therefore stays behind the rejoin event and keeps its order.
  RavorerRequestHandler::Instance().onEventsReceived.Add(this, [](const EventList& events) {
    RoomSession().inbox.insert(RoomSession().inbox.end(), events.begin(), events.end());
  });
  HookLocalEvents();
  BeginGame();
  if (MusicCommand* music = MusicCommand::Instance()) music->StopAndFadeMusic(MusicCommand::MusicMode::VelMora);

  VelmoraGameSession& room = RoomSession();
  // Takes over the events gathered before this command was listening. assign replaces the content
  // of the inbox, so this has to happen before ReadInbox starts to empty it.
  const EventList news = room.newsBefore->Close();
  room.inbox.assign(news.begin(), news.end());
  // A player who was removed during loading never gets to the inbox. The notice speaks of a
  // removal only in a private room; elsewhere it speaks of a lost connection.
  if (!room.newsBefore->WasKicked()) {
    StartRoutine(ReadInbox());
  } else if (room.gameSettings.roomType == RoomType::Private) {
    StartRoutine(QuitAfterNotice("quon.removed.title", "quon.removed.text"));
  } else {
    StartRoutine(QuitAfterNotice("quon.disconnect.title", "quon.disconnect.body"));
  }
}

// Each subscription made here has its counterpart in UnhookLocalEvents. A new one needs the same,
// or its handler would outlive the command.
void VelMoraRoomCommand::HookLocalEvents() {
  hudCommand->onNotify.Add(this, [this](HUDCommand::Notification notification) {
    if (notification == HUDCommand::Notification::MainMenu) StartRoutine(RemovePlayerFromRoom());
    if (notification == HUDCommand::Notification::Activated) betweenGames->SetHidden(true);
    if (notification == HUDCommand::Notification::Deactivated) betweenGames->SetHidden(false);
  });
  VelMoraController::OnScoreDisplay->Add(this, [this] { StartRoutine(ShowScores()); });
  // Every update of the swing meter starts the idle time afresh, so a player who is busy with a
  // shot isn't timed out.
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(
      this, [this](SwingMeterParameters&, int) { ResetInputTimeout(); });
  OptionsLogic::OnChatOptionChange->Add(this, &VelMoraRoomCommand::UpdateChatCommand);
  MPChatCommand::onActivity->Add(this, &VelMoraRoomCommand::OnChatActivity);
  RoomManagementCommand::OnInvitationSent->Add(
      this, [this](const std::vector<std::string>& userIds) { players->CancelInvites(userIds); });
}
// Runs before a closing notice and once more from Destroyed, so it must bear being called twice.
// The checks cover a command that ends before OnRun has made the HUD, and a game session that has
// already gone.
void VelMoraRoomCommand::UnhookLocalEvents() {
  if (hudCommand) hudCommand->onNotify.RemoveAll(this);
  MPChatCommand::onActivity->RemoveAll(this);
  VelMoraController::OnScoreDisplay->RemoveAll(this);
  if (GameLogic::HasGameSession()) GameLogic::ActiveSession().swingMeterParameters->onUpdate.RemoveAll(this);
  OptionsLogic::OnChatOptionChange->RemoveAll(this);
  RoomManagementCommand::OnInvitationSent->RemoveAll(this);
}
// Called by EndRoom or the time-out, and again by Destroyed. Afterwards nothing more is added to
// the inbox by this command. There is no polling object before OnRun, hence the check.
void VelMoraRoomCommand::StopListening() {
  RavorerRequestQueueCommand::Instance().onNotification.RemoveAll(this);
  RavorerRequestQueueCommand::Instance().RemoveSavedGameHandler(this);
  RavorerRequestHandler::Instance().onEventsReceived.RemoveAll(this);
  if (polling) polling->Remove();
}
void VelMoraRoomCommand::Destroyed() {
  UnhookLocalEvents();
  StopListening();
}

// ---- The game

void VelMoraRoomCommand::BeginGame() {
  playVelMoraGameCommand = PlayVelMoraGameCommand::Create(this, hudCommand);
  betweenGames->game = playVelMoraGameCommand;
  // The handler ignores the command it is given: OnPlayGameCommandComplete works with the member,
  // which tells it whether the end has been dealt with before.
  playVelMoraGameCommand->onComplete.Add(this, [this](BaseCommand*) { OnPlayGameCommandComplete(); });
  playVelMoraGameCommand->Run();
  playVelMoraGameCommand->OnShotBegin.Add(this, [this] { StartRoutine(StagePlayer(true)); });
}

Routine VelMoraRoomCommand::StagePlayer(bool isAimerVisible) {
  // Each call takes a number, and only the newest may set up the scene after loading. If the call
  // at the start has number 1 and a shot begins while its camera view loads, that shot's call gets
  // 2; when the first resumes, 1 differs from 2 and it stops.
  const int staging = ++stagings;
  // These two steps come before the wait, so they take effect even for a call that is overtaken
  // later.
  GameLogic::MoveActivePlayerToTee();
  GameLogic::SetVelmoraShotDefaults();
  const CoverageDef* view = CameraLogic::FindAvatarCamera();
  // Loading is left out only if the view is both active and still in the cache. Without any view
  // the scene is set up with no loading at all.
  const bool isShown =
      view && GameCamera::Instance()->activeCoverageDef == *view && CoverageLoaderCache::Contains(*view);
  if (view && !isShown) {
    const auto loader = LoadCoverageCommand::Create(this, *view, LoadCoverageCommand::Flags::Activate);
    loader->onComplete.Add(this, [](BaseCommand*) { CameraLogic::SetPanForShotSetup(); });
    co_await Call(loader);
    // If the player has hit the ball by now, a new set-up would interrupt the swing, and the ball would never fly.
    if (isAimerVisible && RoomSession().isOwnBallInTheAir) co_return;
  }
  if (staging != stagings) co_return;  // a newer call has taken over
  RenderObjectController& objects = ShotScene::Objects();
  if (objects.avatarController) objects.avatarController->SetTransparent(false);
  objects.SetupHole();
  // The aimer is shown when a shot begins, but not for a golfer who merely waits at the tee.
  objects.SetupShot(GameLogic::ActiveSession().shotParameters, isAimerVisible);
}

// Waits until the points have risen from the target.
Routine VelMoraRoomCommand::ShowScores() {
  co_await Seconds(1);
  // The HUD may have gone during the second of waiting.
  if (!hudCommand) co_return;
  // While this flag is set, a StagePlayer call for a shot gives up after loading its view.
  // Clearing it lets the next shot be staged.
  RoomSession().isOwnBallInTheAir = false;
  hudCommand->venue->VelmoraUpdateScores();
  hudCommand->venue->CheckForSystemMessages(PlayerLogic::CurrentPlayer()->userId);
}

void VelMoraRoomCommand::ShowGolfer() { StartRoutine(StagePlayer(false)); }

// ---- Leaving

static Ref<Request> Removal() {
  const auto request = New<RemoveActiveVelMoraGameRequest>();
  request->userId = PlayerLogic::CurrentPlayer()->userId;
  return request;
}
Routine VelMoraRoomCommand::RemovePlayerFromRoom() {
  // The main menu, an aborted game, a failed profile and a click on the loader all lead here,
  // possibly more than once. exchange lets the first through and turns the others away, also when
  // QuitAfterNotice or JoinOtherGame has set the flag.
  if (std::exchange(isLeaving, true)) co_return;
  // The player leaves even if the request fails: the server frees the place later.
  co_await Send(this, Removal(), {.allowCancel = CancelFlags::AfterError});
  co_await QuitRoom(true);
}

// Stops all events of the room, wherever the player goes next.
void VelMoraRoomCommand::EndRoom() {
  isLeaving = true;
  GameLogic::Game().isComplete = true;
  ChatLogic::EndChat();
  // Listening ends before the session id is cleared, so this command no longer hears of anything
  // that follows from that.
  StopListening();
  RavorerRequestHandler::Instance().ClearActorSessionId();
}

Routine VelMoraRoomCommand::QuitRoom(bool showsAdvert) {
  // This needs a flag of its own: the callers have set isLeaving by now, so testing that one would
  // stop every exit here.
  if (std::exchange(isQuitting, true)) co_return;
  EndRoom();
  // QuitAfterNotice passes false, so no advert follows the news of a removal, a lost connection or
  // a time-out. Otherwise the rest of the exit waits until the advert is over.
  if (showsAdvert && AdLogic::ShowPostGameAdsOnPlatform()) {
    co_await Call(ShowInterstitialAdVideoCommand::Create(this, InterstitialAdVideoPlacement::LoadGame));
  }
  // With a parent, what comes next is left to it. Without one, this command has to mark the
  // session as over, change the music and open the main menu itself, or the player would be left
  // with an empty screen.
  if (!Parent()) {
    VelMoraLogic::Session()->state = VelmoraGameSession::GameState::Destroyed;
    if (MusicCommand* music = MusicCommand::Instance()) music->StopAndFadeMusic(MusicCommand::MusicMode::UI);
    BackDropCommand::CreateAndRun(nullptr, false);
    TopMainMenuCommand::Create(nullptr, nullptr)->Run();
  }
  Exit();
  Destroy();
}

// Both arguments are keys of the string table. They are taken by value because the routine is
// suspended and resumed long after the caller's temporary strings have gone.
Routine VelMoraRoomCommand::QuitAfterNotice(std::string title, std::string text) {
  using StringTable::GetString;
  if (std::exchange(isLeaving, true)) co_return;
  // The room is silenced before the dialog opens, so that the HUD or the chat can't start anything
  // behind it. The dialog is created after the children are suspended, so it isn't suspended with
  // them.
  UnhookLocalEvents();
  SuspendChildCommands();
  co_await Call(
      ConfirmDialogCommand::CreateWithSingleButton(this, GetString(title), GetString(text), GetString("continueTxt")));
  co_await QuitRoom(false);
}

// Goes round QuitRoom on purpose of its outcome: there is no advert and no main menu, because the
// join command takes over the screen.
Routine VelMoraRoomCommand::JoinOtherGame() {
  if (std::exchange(isLeaving, true)) co_return;
  // Has to be sent before EndRoom, which clears the actor's session id.
  co_await Send(this, Removal(), {.allowCancel = CancelFlags::AfterError});
  EndRoom();
  VelMoraLogic::Session()->state = VelmoraGameSession::GameState::Destroyed;
  BackDropCommand::CreateAndRun(nullptr, false);
  InvitationManager::GetJoinCommand()->Run();
  Destroy();
}

void VelMoraRoomCommand::OnPlayGameCommandComplete() {
  // Emptying the member first makes a second completion return below, and keeps HandleNextEvent
  // from passing events to a game that is being destroyed.
  const auto game = std::exchange(playVelMoraGameCommand, nullptr);
  if (!game) return;
  // Read before Destroy, while the command is still there to be asked.
  const auto result = game->result;
  game->OnShotBegin.RemoveAll(this);
  game->Destroy();
  switch (result) {
    case PlayVelMoraGameCommand::Result::Aborted: StartRoutine(RemovePlayerFromRoom()); break;
    case PlayVelMoraGameCommand::Result::JoinGame: StartRoutine(JoinOtherGame()); break;
    case PlayVelMoraGameCommand::Result::Disconnected:
      StartRoutine(QuitAfterNotice("quon.disconnect.title", "quon.disconnect.body"));
      break;
    // With any other result the player stays in the room.
    default: break;
  }
}

// ---- Inactive players

void VelMoraRoomCommand::ResetInputTimeout() {
  const bool isPrivate = VelMoraLogic::Session()->gameSettings.roomType == RoomType::Private;
  // A negative limit turns the time-out off. Zero doesn't: it starts a routine that runs out
  // without any real delay.
  if ((isPrivate ? VenueConfig().privateRoomTimeOut : VenueConfig().roomTimeOut) < 0 || isLeaving) return;
  // The old countdown is stopped before the test for spectators, so somebody who has become one
  // also loses the countdown begun while playing.
  if (inputTimeout) inputTimeout->Stop();
  if (playVelMoraGameCommand && playVelMoraGameCommand->IsSpectating()) return;  // spectators can only wait
  inputTimeout = StartRoutine(RunInputTimeout());
}
Routine VelMoraRoomCommand::RunInputTimeout() {
  const bool isPrivate = VelMoraLogic::Session()->gameSettings.roomType == RoomType::Private;
  co_await Seconds(isPrivate ? VenueConfig().privateRoomTimeOut : VenueConfig().roomTimeOut);
  // Another way out may have begun during the wait, and it brings its own ending.
  if (isLeaving) co_return;
  // Must come before the removal, so that the server's reaction to it can't reach the handlers
  // here and compete with the time-out notice.
  StopListening();
  // Sent without waiting and without a visible failure: the notice appears at once, whatever
  // becomes of the request.
  SendInBackground(nullptr, Removal(), {.showProgress = false, .showFailureMessage = false});
  co_await QuitAfterNotice("error.header.timedOut", "error.text.timedOut");
}

// ---- The chat

void VelMoraRoomCommand::UpdateChatCommand() {
  // The running chat goes before a new one is made, so there aren't two. With the option off none
  // is left, which is why the other methods test Running() before they use it.
  if (MPChatCommand* chat = MPChatCommand::Running()) chat->Destroy();
  if (OptionsLogic::Options().chatEnabled.Get()) MPChatCommand::Create(this)->Run();
}
void VelMoraRoomCommand::OnChatActivity(bool isClosing) {
  // Opening the chat passes false, which hides the displays between games; closing it passes true
  // and brings them back. Both count as activity and restart the idle time.
  betweenGames->SetHidden(!isClosing);
  hudCommand->DisablePanels(isClosing, true);
  ResetInputTimeout();
}
void VelMoraRoomCommand::AddSystemMessage(const std::string& text) {
  MPChatCommand* const chat = MPChatCommand::Running();
  // Without a running chat the message is dropped, not kept for later.
  if (chat) chat->AddVelMoraSystemMessage(VelMoraLogic::SystemMessagePrefix() + text);
}

// ---- Server events

// Events that arrived during loading come first, because they tell the state of the room. Each event has its own
// routine, so that an exception doesn't stop the others.
Routine VelMoraRoomCommand::ReadInbox() {
  // Since isLeaving is never cleared, this stays false once a way out has begun. The loops below
  // then handle no further event, even if the inbox is full.
  const auto hasNews = [this] { return !isLeaving && !RoomSession().inbox.empty(); };
  while (hasNews()) co_await StartRoutine(HandleNextEvent());
  // Comes only after the backlog, since one of those events may have started a lobby or a game, or
  // have led to an exit.
  if (!playerRejoined && !isLeaving) betweenGames->ShowWaitState();
  for (;;) {
    co_await Until(hasNews);
    // Waiting for the routine to end, not just starting it, is what keeps two events from being
    // handled at once.
    co_await StartRoutine(HandleNextEvent());
  }
}

// Handles one event at a time, because events after a rejoin belong to the restored game. The game gets each event
// after the room.
Routine VelMoraRoomCommand::HandleNextEvent() {
  // This copy of the pointer keeps the event alive after it has left the inbox and through the
  // whole wait in RestoreGame.
  const std::shared_ptr<const BaseEvent> event = RoomSession().inbox.front();
  // Taken out before it is handled. An event whose handler throws isn't tried again, and
  // HasSomebodyLeft sees only what came after the current event.
  RoomSession().inbox.pop_front();
  HandleEvent(*event);
  if (const auto back = std::dynamic_pointer_cast<const VelmoraRejoinGameEvent>(event)) co_await RestoreGame(back);
  // Tested only now, because handling the event or the wait for a restored game may have seen the
  // end of the game command.
  if (playVelMoraGameCommand) playVelMoraGameCommand->HandleEvent(*event);
}

// The handler is chosen by the type of its parameter. None of them can wait, so the longer part of
// a rejoin is done by RestoreGame, which HandleNextEvent awaits right after this.
void VelMoraRoomCommand::HandleEvent(const BaseEvent& event) {
  ReactTo(
      event, "VelMoraRoomCommand.OnRavorerEventReceived",
      [](const ActivateEvent& arrival) { RavorerLogic::HandleActivate(Room(), arrival); },
      [](const JoinEvent& join) { RavorerLogic::HandleJoin(Room(), join); },
      [this](const QuitEvent& quit) { OnQuit(quit); },
      [this](const PlayerOutOfGameEvent& leaver) {
        VelMoraLogic::HandlePlayerOutOfGame(leaver);
        players->RemovePlayer(leaver.userId);
      },
      [this](const KickedEvent& kicked) { OnKicked(kicked); },
      [](const CoinBalanceChangedEvent& balance) { PlayerLogic::SetCoinBalance(balance.coins); },
      [this](const VelmoraGamePendingEvent& pending) { betweenGames->OnGamePending(pending); },
      [this](const VelmoraStartEvent& start) { OnGameStart(start); },
      [this](const VelmoraJoinEvent& join) { OnJoin(join); },
      [this](const VelmoraGameEndEvent& end) { OnGameEnd(end); },
      [](const VelmoraPlayerDataEvent& colours) { VelMoraLogic::HandlePlayerData(colours.data); },
      [this](const VelmoraRejoinGameEvent&) { betweenGames->OnRejoin(); },
      [this](const VelmoraWaitingForPlayersEvent&) { betweenGames->OnWaitingForPlayersEvent(); },
      [](const VelmoraGameModeratorChangedEvent& change) {
        VelMoraLogic::HandleNewHost(change.userId);
        Notify(VenueRoomNotification::NewHost);
      });
}

void VelMoraRoomCommand::OnRavorerRequestQueueNotification(RavorerRequestQueueCommand::Notification notification) {
  using enum RavorerRequestQueueCommand::Notification;
  // A way out that has begun already has its own ending, and needs no second notice.
  if (isLeaving) return;
  if (notification == ActorSessionKicked) StartRoutine(QuitAfterNotice("quon.removed.title", "quon.removed.text"));
  if (notification == ActorSessionExpired) {
    StartRoutine(QuitAfterNotice("error.header.timedOut", "error.text.timedOut"));
  }
}

// ---- Games

void VelMoraRoomCommand::OnGameStart(const VelmoraStartEvent& event) {
  // The old balls have to go first: UpdatePlayerShotSessions puts down the new ones, which would
  // otherwise vanish too.
  ShotScene::Objects().players->RemoveAllBalls();
  UpdatePlayerShotSessions(event);
  // Logged after the sessions are set up, because their number is the number of players in the
  // log.
  EventLogic::LogVelMoraEvent("VelmoraGameStart", "VelmoraBaseMode", int(RoomSession().AllShotSessions().size()),
                              {{"GameID", RoomSession().gameId}});
  betweenGames->EndLobby();
  if (MPChatCommand* chat = MPChatCommand::Running()) chat->AlertPlayerOfStartOfTurn();
  VelMoraLogic::HandleGameStart(Room(), event);
  Notify(VenueRoomNotification::Active);
  betweenGames->Clear();
  AddSystemMessage(StringTable::GetString("quon.gamestarted"));
}

void VelMoraRoomCommand::UpdatePlayerShotSessions(const VelmoraStartEvent& event) {
  players->BeginGame();
  // The player has a ball even if they only watch.
  ShotScene::Objects().players->AddBall(PlayerLogic::CurrentPlayer()->userId);
  // Those listed with another value of active aren't added to the game. The empty braces stand for
  // a start without any shots so far.
  for (const auto& starting : event.players) {
    if (starting.active == 1) players->AddToGame(starting.userId, {});
  }
  RoomSession().rules.bonusTargets = event.rules.bonusTargets;
}

void VelMoraRoomCommand::OnGameEnd(const VelmoraGameEndEvent& event) {
  // Once the game command has completed, there is no game left to close, and nothing is logged.
  if (!playVelMoraGameCommand) return;
  betweenGames->EndLobby();
  VelmoraGameSession& room = RoomSession();
  const int players = int(room.AllShotSessions().size());
  const auto own =
      std::ranges::find_if(event.results, PlayerLogic::PlayerIsYou, &VelmoraGameEndEvent::GameResultData::userId);
  const bool hasPlayed = own != event.results.end();
  const auto shots = VelMoraLogic::IsLocalPlayerActive() ? room.ShotSession() : nullptr;
  // With 4 shot sessions and 2 opponents still there, DropCount is 4 - 2 - 1 = 1; the last 1 is
  // the local player. Place counts from 1, so the third result gives 3, and -1 means that the
  // player isn't in the results. The values are gathered before HandleGameComplete changes the
  // session.
  EventLogic::LogVelMoraEvent("VelmoraGameEnd", "VelmoraBaseMode", players,
                              {{"GameID", room.gameId},
                               {"DropCount", std::to_string(players - int(room.opponents.size()) - 1)},
                               {"Place", std::to_string(hasPlayed ? own - event.results.begin() + 1 : -1)},
                               {"Earned", std::to_string(hasPlayed ? own->coinsEarned : 0)},
                               {"BallslHit", std::to_string(shots ? shots->CurrentShot() : 0)},
                               {"Score", std::to_string(shots ? shots->totalScore : 0)}});
  betweenGames->Clear();
  VelMoraLogic::HandleGameComplete(event);
  Notify(VenueRoomNotification::GameComplete);
  AddSystemMessage(StringTable::GetString("quon.gameover"));
}

// Only looks into the inbox. The events found stay there and are handled after RestoreGame has
// ended, since HandleNextEvent is still waiting for it.
static bool HasSomebodyLeft() {
  return std::ranges::any_of(RoomSession().inbox, [](const auto& event) {
    return event->Is(EventCode::Quit) || event->Is(EventCode::Kicked) || event->Is(EventCode::PlayerOutOfGame);
  });
}

// Waits for the profiles of the other players, but only for a limited time, and only until somebody leaves.
Routine VelMoraRoomCommand::RestoreGame(std::shared_ptr<const VelmoraRejoinGameEvent> event) {
  constexpr double longest = 10, unnoticed = 1;  // seconds
  const auto progress = MultiLoader::Create(this);
  progress->SetMessage(StringTable::GetString("quon.updatinggame"));
  progress->SetOnClick(this, [this] { StartRoutine(RemovePlayerFromRoom()); });
  progress->Show(unnoticed);
  players->LoadAll();
  const double latest = Clock::RealTime() + longest;
  // The wait must end when somebody leaves, because that event can't be handled before this
  // routine is over, and the profile might be awaited in vain until then.
  co_await Until(
      [latest] { return RoomPlayers::AllPlayersLoaded() || HasSomebodyLeft() || Clock::RealTime() > latest; });
  progress->Destroy();
  // The player may have left through the loader meanwhile, and a room that is closing mustn't be
  // filled again.
  if (isLeaving) co_return;

  VelmoraGameSession& room = RoomSession();
  room.rules.bonusTargets = event->rules.bonusTargets;
  VelMoraLogic::HandlePlayerData(event->data);
  // Any seconds left mean that the next game hasn't begun, so there are no shots to restore and
  // the player waits for it instead.
  if (event->totalSecondsToStart) {
    VelMoraLogic::HandleGamePending(*event);
    co_return betweenGames->AwaitNextGame();
  }
  players->BeginGame();
  // Each player goes on with the shots the server has counted so far, not with an empty session as
  // in OnGameStart.
  for (const auto& session : event->playerShotSessions) players->AddToGame(session.userId, session.shots);
  VelMoraLogic::HandleGameRejoin(Room(), *event);
  Notify(VenueRoomNotification::Active);
  betweenGames->Clear();
  // Comes last, when the sessions hold the restored shots.
  hudCommand->venue->VelmoraUpdateScores();
}

// ---- Players who join or leave

void VelMoraRoomCommand::OnJoin(const VelmoraJoinEvent& event) {
  VelMoraLogic::HandleGameJoin(event);
  // The general join event may have brought this actor before. It is added only if its number is
  // unknown, so it isn't entered twice.
  if (!RavorerLogic::FindActorByNum(Room(), event.gsActorNr)) RavorerLogic::HandleJoin(Room(), event);
  players->SendGetProfile(event.userId);
}

void VelMoraRoomCommand::OnQuit(const QuitEvent& event) {
  // Looked up before HandleQuit, since the number may lead nowhere afterwards, while the user id
  // is still needed below.
  const auto actor = RavorerLogic::FindActorByNum(Room(), event.sourceActorNum);
  VelMoraLogic::HandleQuit(Room(), event);
  // The same user can still be in the room under another actor number, for example after coming
  // back. Then they aren't removed.
  if (actor && !RavorerLogic::FindActorByUserId(&Room(), actor->userId)) {
    players->RemovePlayer(actor->userId);
    if (betweenGames->HasLobby() || RoomSession().gameSettings.roomType == RoomType::Private)
      Notify(VenueRoomNotification::PlayerRemoved);
    betweenGames->RefreshList();
    NotifyHostOfNoShow(*actor);
  }
  // Outside the condition, because the moderator may have changed even if the actor who left was
  // unknown.
  CheckForNewHost();
}

// For an invited player who has declined, can't play here, or hasn't answered in time. The reason in the event is a
// text for that player, not for the host.
void VelMoraRoomCommand::NotifyHostOfNoShow(const RavorerActor& gone) {
  const bool wasAwaited = gone.isInvited && gone.state != RavorerActorState::Active;
  if (!wasAwaited || !VelMoraLogic::IsLocalPlayerHost()) return;
  betweenGames->ShowNoShow(gone.username);
  AddSystemMessage(StringTable::GetFormattedString("quon.playerstaysaway", gone.username));
}

void VelMoraRoomCommand::OnKicked(const KickedEvent& event) {
  const auto actor = RavorerLogic::FindActorByNum(Room(), event.sourceActorNum);
  RavorerLogic::HandleKicked(Room(), event);
  if (actor) {
    // Unlike in OnQuit, the ball stays where it is.
    players->RemoveButLeaveBall(actor->userId);
    Notify(VenueRoomNotification::PlayerRemoved);
  }
  // The list is refreshed even for an unknown actor, as HandleKicked has run in any case.
  betweenGames->RefreshList();
  if (actor) NotifyHostOfNoShow(*actor);
  CheckForNewHost();
}

void VelMoraRoomCommand::CheckForNewHost() {
  const auto moderator = RavorerLogic::FindActorByNum(Room(), Room().moderatorActorNum);
  // Compared with the host known to the session, so somebody else's departure raises no
  // notification.
  if (!moderator || moderator->userId == RoomSession().hostUserId) return;
  VelMoraLogic::HandleNewHost(moderator->userId);
  Notify(VenueRoomNotification::NewHost);
}
