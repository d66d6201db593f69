// What the server tells of a venue's room, and who is there.
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "engine/object/Clock.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/events/GameEvents.h"
#include "net/events/PlayerEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerLogic.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/VenueHUD.h"
#include "play/shot/ShotScene.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/RenderObjectPlayers.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "social/chat/MPChatCommand.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "venue/VelMoraEventHandlers.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/play/PlayVelMoraGameCommand.h"
#include "venue/room/RoomManagementCommand.h"
#include "venue/room/VelMoraLobbyCommand.h"
#include "venue/room/VelMoraMessageCommand.h"
#include "venue/room/VelMoraRoomCommand.h"

namespace {
using enum VenueRoomNotification;
RavorerGame& Room() { return *ClientSession::Instance().activeRavorerGame; }
VelmoraGameSession& RoomSession() { return *VelMoraLogic::Session(); }
void Notify(VenueRoomNotification notification) { VelMoraRoomCommand::onRoomNotify->Raise(notification); }
}  // namespace

// Returns true if the event is of this kind, whether or not the handler did anything with it. The
// caller uses that to stop its search.
template <class Kind>
bool VelMoraRoomCommand::HandleIf(const BaseEvent& event, void (VelMoraRoomCommand::*handler)(const Kind&)) {
  const Kind* found = event.As<Kind>();
  if (!found) return false;
  // Left before the handler runs, so that an error inside it can be traced to the event.
  ErrorTrackingManager::LeaveEventBreadcrumb("VelMoraRoomCommand.OnRavorerEventReceived", event);
  (this->*handler)(*found);
  return true;
}

void VelMoraRoomCommand::OnRavorerEventReceived(const BaseEvent& event) {
  using Self = VelMoraRoomCommand;
  // Once the player is leaving, events are dropped, so they can't change a room that is being
  // closed.
  if (isLeaving) return;
  // The || chain ends at the first match, so an event reaches one handler at most. An event that
  // matches none is passed over.
  HandleIf(event, &Self::OnActivate) || HandleIf(event, &Self::OnRoomJoin) || HandleIf(event, &Self::OnQuit) ||
      HandleIf(event, &Self::OnKicked) || HandleIf(event, &Self::OnPlayerOutOfGame) ||
      HandleIf(event, &Self::OnCoins) || HandleIf(event, &Self::OnGamePending) || HandleIf(event, &Self::OnGameStart) ||
      HandleIf(event, &Self::OnJoin) || HandleIf(event, &Self::OnGameEnd) || HandleIf(event, &Self::OnPlayerData) ||
      HandleIf(event, &Self::OnRejoin) || HandleIf(event, &Self::OnWaitingForPlayersEvent) ||
      HandleIf(event, &Self::OnModeratorChanged);
}

void VelMoraRoomCommand::OnRavorerRequestQueueNotification(RavorerRequestQueueCommand::Notification notification) {
  using enum RavorerRequestQueueCommand::Notification;
  if (isLeaving) return;
  if (notification == ActorSessionKicked) StartRoutine(QuitAfterNotice("quon.removed.title", "quon.removed.text"));
  if (notification == ActorSessionExpired) {
    StartRoutine(QuitAfterNotice("error.header.timedOut", "error.text.timedOut"));
  }
}

// ---- Games

void VelMoraRoomCommand::OnGamePending(const VelmoraGamePendingEvent& event) {
  if (lobbyCommand) DebugUtils::LogWarning("Lobby already exists.");
  // Any earlier lobby goes first, so there is one at a time.
  EndLobby();
  VelMoraLogic::HandleGamePending(event);
  // Raised after the session has taken in the event, so that listeners find the pending game
  // there.
  Notify(Pending);
  StartLobby();
}

void VelMoraRoomCommand::OnGameStart(const VelmoraStartEvent& event) {
  // Clears the field before AddToGame puts down a ball for each starting player. The other way
  // round, the new balls would be removed.
  ShotScene::Objects().players->RemoveAllBalls();
  UpdatePlayerShotSessions(event);
  EventLogic::LogVelMoraEvent("VelmoraGameStart", "VelmoraBaseMode", int(RoomSession().AllShotSessions().size()),
                              {{"GameID", RoomSession().gameId}});
  EndLobby();
  if (chatCommand) chatCommand->AlertPlayerOfStartOfTurn();
  VelMoraLogic::HandleGameStart(Room(), event);
  Notify(Active);
  messageCommand->ExitAllStates();
  messageCommand->ClearPlayerNames();
  AddSystemMessage(StringTable::GetString("quon.gamestarted"));
}

void VelMoraRoomCommand::UpdatePlayerShotSessions(const VelmoraStartEvent& event) {
  RoomSession().ClearShotSessions();
  // Shots still waiting for a profile belong to the previous game. If they stayed, a late profile
  // would bring them into this one.
  awaitedPlayers.clear();
  for (const auto& starting : event.players) {
    if (starting.active == 1) AddToGame(starting.userId, {});
  }
  RoomSession().rules.bonusTargets = event.rules.bonusTargets;
}

// Whose profile hasn't come yet gets their shots when it does.
void VelMoraRoomCommand::AddToGame(const std::string& userId, const VelmoraShotsSoFar& shots) {
  // The ball is put down at once, even if the profile is still on its way.
  ShotScene::Objects().players->AddBall(userId);
  // The local player isn't looked for among the opponents but taken from PlayerLogic.
  if (const auto player =
          PlayerLogic::PlayerIsYou(userId) ? PlayerLogic::CurrentPlayer() : FindExistingPlayer(userId)) {
    RoomSession().AddShotSession(player, shots);
  } else {
    // For somebody with three shots and no profile yet, the three are kept here under the user id.
    // When the profile comes, AddPlayer takes them out and opens the session with them. If the
    // profile was requested earlier, SendGetProfile sends nothing new, and the answer to the first
    // request finds this entry.
    awaitedPlayers[userId] = shots;
    StartRoutine(SendGetProfile(userId));
  }
}

void VelMoraRoomCommand::OnGameEnd(const VelmoraGameEndEvent& event) {
  if (!playVelMoraGameCommand) return;
  EndLobby();
  VelmoraGameSession& room = RoomSession();
  // Counted before HandleGameComplete, together with the other values for the log.
  const int players = int(room.AllShotSessions().size());
  const auto own =
      std::ranges::find_if(event.results, PlayerLogic::PlayerIsYou, &VelmoraGameEndEvent::GameResultData::userId);
  const bool hasPlayed = own != event.results.end();
  const auto shots = VelMoraLogic::IsLocalPlayerActive() ? room.ShotSession() : nullptr;
  // Five sessions and four opponents give a DropCount of 5 - 4 - 1 = 0, as the local player isn't
  // an opponent. Someone without a result is logged with place -1 and no earnings, and someone who
  // isn't active with zero shots and score.
  EventLogic::LogVelMoraEvent("VelmoraGameEnd", "VelmoraBaseMode", players,
                              {{"GameID", room.gameId},
                               {"DropCount", std::to_string(players - int(room.opponents.size()) - 1)},
                               {"Place", std::to_string(hasPlayed ? own - event.results.begin() + 1 : -1)},
                               {"Earned", std::to_string(hasPlayed ? own->coinsEarned : 0)},
                               {"BallslHit", std::to_string(shots ? shots->CurrentShot() : 0)},
                               {"Score", std::to_string(shots ? shots->totalScore : 0)}});
  messageCommand->ExitAllStates();
  messageCommand->ClearPlayerNames();
  VelMoraLogic::HandleGameComplete(event);
  Notify(GameComplete);
  AddSystemMessage(StringTable::GetString("quon.gameover"));
}

void VelMoraRoomCommand::OnWaitingForPlayersEvent(const VelmoraWaitingForPlayersEvent&) {
  EndLobby();
  // The message would disturb a player who still has the score card open, so it is left out then.
  // The lobby ends in both cases.
  const bool isLookingAtScores = playVelMoraGameCommand && playVelMoraGameCommand->ScoreCard();
  if (!isLookingAtScores) messageCommand->AddMessage(MessageState::WaitingForPlayers);
}

void VelMoraRoomCommand::OnRejoin(const VelmoraRejoinGameEvent& event) {
  if (lobbyCommand) DebugUtils::LogError("Lobby already exists.");
  EndLobby();
  // The routine outlives this call, and with it the reference to the event, so it gets a copy that
  // it shares in owning.
  StartRoutine(RestoreGame(std::make_shared<const VelmoraRejoinGameEvent>(event)));
}

// It needs to know who the others are, but doesn't wait for ever.
Routine VelMoraRoomCommand::RestoreGame(std::shared_ptr<const VelmoraRejoinGameEvent> event) {
  constexpr double longest = 10, unnoticed = 1;  // seconds
  const auto progress = MultiLoader::Create(this);
  progress->SetMessage(StringTable::GetString("quon.updatinggame"));
  progress->SetOnClick(this, [this] { StartRoutine(RemovePlayerFromRoom()); });
  progress->Show(unnoticed);
  // Asking for everyone is harmless: SendGetProfile skips those who are known or already asked
  // for.
  for (const std::string& userId : ActiveActors()) StartRoutine(SendGetProfile(userId));
  const double latest = Clock::RealTime() + longest;
  // After ten seconds the game is restored without the missing profiles. AddToGame then keeps the
  // shots of those players until AddPlayer gets them.
  co_await Until([this, latest] { return AllPlayersLoaded() || Clock::RealTime() > latest; });
  progress->Destroy();
  if (isLeaving) co_return;

  VelmoraGameSession& room = RoomSession();
  room.rules.bonusTargets = event->rules.bonusTargets;
  VelMoraLogic::HandlePlayerData(event->data);
  // Seconds left to the start mean a pending game: the lobby opens and no shots are restored.
  if (event->totalSecondsToStart) {
    VelMoraLogic::HandleGamePending(*event);
    Notify(Pending);
    co_return StartLobby();
  }
  room.ClearShotSessions();
  // Emptied before the loop, which may enter players without a profile anew.
  awaitedPlayers.clear();
  for (const auto& session : event->playerShotSessions) AddToGame(session.userId, session.shots);
  // Someone who only watches may have no session in the event. The empty one is added after the
  // loop, so it can't take the place of restored shots.
  if (!room.ShotSession()) room.AddShotSession(PlayerLogic::CurrentPlayer());
  VelMoraLogic::HandleGameRejoin(Room(), *event);
  Notify(Active);
  messageCommand->ExitAllStates();
  // Needs the sessions filled above, so it comes at the end.
  hudCommand->venue->VelmoraUpdateScores();
}

// ---- Who comes and goes

void VelMoraRoomCommand::OnActivate(const ActivateEvent& event) { RavorerLogic::HandleActivate(Room(), event); }
void VelMoraRoomCommand::OnRoomJoin(const JoinEvent& event) { RavorerLogic::HandleJoin(Room(), event); }

void VelMoraRoomCommand::OnJoin(const VelmoraJoinEvent& event) {
  VelMoraLogic::HandleGameJoin(event);
  // An actor that a general join event has already entered isn't entered a second time.
  if (!RavorerLogic::FindActorByNum(Room(), event.gsActorNr)) RavorerLogic::HandleJoin(Room(), event);
  StartRoutine(SendGetProfile(event.userId));
}

void VelMoraRoomCommand::OnQuit(const QuitEvent& event) {
  // The actor must be found before HandleQuit, because its user id is needed after the number may
  // have gone.
  const auto actor = RavorerLogic::FindActorByNum(Room(), event.sourceActorNum);
  VelMoraLogic::HandleQuit(Room(), event);
  // If the user is still present under another number, only the old connection has ended and the
  // player stays.
  if (actor && !RavorerLogic::FindActorByUserId(&Room(), actor->userId)) {
    RemovePlayer(actor->userId);
    if (lobbyCommand || RoomSession().gameSettings.roomType == RoomType::Private) Notify(PlayerRemoved);
    if (lobbyCommand) lobbyCommand->RefreshList(RoomSession().opponents);
  }
  CheckForNewHost();
}

void VelMoraRoomCommand::OnKicked(const KickedEvent& event) {
  const auto actor = RavorerLogic::FindActorByNum(Room(), event.sourceActorNum);
  RavorerLogic::HandleKicked(Room(), event);
  if (actor) {
    // Takes the player off the list without touching the ball, which RemovePlayer would remove as
    // well.
    std::erase_if(RoomSession().opponents, [&](const auto& player) { return player->userId == actor->userId; });
    Notify(PlayerRemoved);
  }
  if (lobbyCommand) lobbyCommand->RefreshList(RoomSession().opponents);
  CheckForNewHost();
}

void VelMoraRoomCommand::OnPlayerOutOfGame(const PlayerOutOfGameEvent& event) {
  VelMoraLogic::HandlePlayerOutOfGame(event);
  RemovePlayer(event.userId);
}

void VelMoraRoomCommand::CheckForNewHost() {
  const auto moderator = RavorerLogic::FindActorByNum(Room(), Room().moderatorActorNum);
  // Without a known moderator, or with the same host as before, nothing changes and nobody is
  // notified.
  if (!moderator || moderator->userId == RoomSession().hostUserId) return;
  VelMoraLogic::HandleNewHost(moderator->userId);
  Notify(NewHost);
}
void VelMoraRoomCommand::OnModeratorChanged(const VelmoraGameModeratorChangedEvent& event) {
  // Here the server names the host itself, so there is no comparison with the previous one.
  VelMoraLogic::HandleNewHost(event.userId);
  Notify(NewHost);
}
void VelMoraRoomCommand::OnPlayerData(const VelmoraPlayerDataEvent& event) {
  VelMoraLogic::HandlePlayerData(event.data);
}
void VelMoraRoomCommand::OnCoins(const CoinBalanceChangedEvent& event) {
  // The event carries the new balance, not a difference, so it replaces the old value.
  PlayerLogic::CurrentPlayer()->coins = event.coins;
}

// ---- The others

// Once for everybody, and only for who is still there when the answer comes.
Routine VelMoraRoomCommand::SendGetProfile(std::string userId) {
  if (PlayerLogic::PlayerIsYou(userId) || FindExistingPlayer(userId)) co_return;
  // insert reports false if the id is already in the set, which means that a request for this user
  // is under way.
  if (!requestedProfiles.insert(userId).second) co_return;
  const auto request = New<GetProfileRequest>(userId);
  const bool isThere = co_await SendRequest(request);
  // Erased after a failure too, so that a later call can ask again.
  requestedProfiles.erase(userId);
  // The user may have left during the request. Without this test they would come back as an
  // opponent.
  if (isThere && RavorerLogic::FindActorByUserId(&Room(), userId)) {
    AddPlayer(PlayerLogic::CreatePlayerFromProfile(*request, false));
  }
}
void VelMoraRoomCommand::AddPlayer(const std::shared_ptr<Player>& player) {
  // Comes first, so that whatever reacts to the steps below finds the player among the opponents.
  RoomSession().opponents.push_back(player);
  // The arrival is announced only while people are gathering, not in the middle of a game.
  if (lobbyCommand || messageCommand->CurrentState() == MessageState::WaitingForPlayers) {
    messageCommand->PlayerJoinedRoom(*player);
  }
  // extract also removes the entry, so the kept shots are used once. For a player who isn't
  // awaited it gives an empty handle, and no session is added.
  if (const auto awaited = awaitedPlayers.extract(player->userId)) {
    RoomSession().AddShotSession(player, awaited.mapped());
  }
  // Outside a running game there is no ball to put down, and PlayerJoined isn't raised.
  if (!VelMoraLogic::IsGameActive()) return;
  ShotScene::Objects().players->AddBall(player->userId);
  Notify(PlayerJoined);
}

// Null means that the profile hasn't arrived or the player has been removed; callers take it as
// not loaded.
std::shared_ptr<Player> VelMoraRoomCommand::FindExistingPlayer(const std::string& userId) const {
  const auto& players = RoomSession().opponents;
  const auto found = std::ranges::find(players, userId, [](const auto& player) { return player->userId; });
  return found == players.end() ? nullptr : *found;
}

std::vector<std::string> VelMoraRoomCommand::ActiveActors() const {
  std::vector<std::string> userIds;
  for (const auto& actor : Room().actors) {
    // The actor with the number kVmActorNum and the local player are left out, as neither needs a
    // profile from here.
    const bool isPlayer = actor->actorNum != RavorerGame::kVmActorNum && !PlayerLogic::PlayerIsYou(actor->userId);
    if (isPlayer && actor->state == RavorerActorState::Active) userIds.push_back(actor->userId);
  }
  return userIds;
}
bool VelMoraRoomCommand::AllPlayersLoaded() const {
  // With no other active actor the list is empty and all_of gives true, so a player who is alone
  // doesn't wait.
  return std::ranges::all_of(ActiveActors(),
                             [this](const std::string& userId) { return bool(FindExistingPlayer(userId)); });
}

void VelMoraRoomCommand::RemovePlayer(const std::string& userId) {
  // Makes a second call for the same player harmless, for instance when a quit follows an
  // out-of-game event.
  if (!FindExistingPlayer(userId)) return;
  ShotScene::Objects().players->RemoveBall(userId);
  std::erase_if(RoomSession().opponents, [&](const auto& player) { return player->userId == userId; });
}

Routine VelMoraRoomCommand::CancelInvites(std::vector<std::string> userIds) {
  const int delay = MobileConfigRepository::Vars().velMoraDriveRange.privateRoomInviteTimeOut;
  // A delay of zero or less turns the cancelling off, and invitations stay open.
  if (delay <= 0) co_return;
  co_await Seconds(delay);
  for (const std::string& userId : userIds) {
    // Looked up only after the delay, because the state at that moment counts. If two were invited
    // and one has become active, only the other is kicked; somebody who is no longer in the room
    // is skipped.
    const auto actor = RavorerLogic::FindActorByUserId(&Room(), userId);
    if (!actor || actor->state == RavorerActorState::Active) continue;
    co_await RoomManagementCommand::KickPlayer(Ref<BaseCommand>(this), actor->actorNum);
  }
}
