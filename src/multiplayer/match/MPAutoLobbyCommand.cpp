#include "multiplayer/match/MPAutoLobbyCommand.h"

#include <ranges>

#include "core/config/MobileConfigRepository.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/SteadyTime.h"
#include "engine/web/WebForm.h"
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "multiplayer/match/MPLobbyLogic.h"
#include "multiplayer/match/MpGameStart.h"
#include "multiplayer/match/MpLobbyShootoutsNavSession.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/multiplayer/ActivateRequest.h"
#include "net/api/multiplayer/InviteRequest.h"
#include "net/api/multiplayer/SetPropertyRequest.h"
#include "net/api/multiplayer/StartRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/events/EventList.h"
#include "net/events/GameEvents.h"
#include "net/records/GameRoomResponse.h"
#include "net/records/GameSetupData.h"
#include "net/transport/ClientSession.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/PollingInterval.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "progression/rewards/NotificationManagerCommand.h"
#include "services/ErrorTrackingManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"

using LobbyRef = Ref<MPAutoLobbyCommand>;

LobbyRef MPAutoLobbyCommand::Create(BaseCommand* parent, const GameRoomResponse& reply, TimeOut timeOut) {
  const auto lobby = TypedBaseCommand::Create(parent);
  if (const auto game = MpGameIdentifier::CreateFromNameString(reply.name)) {
    lobby->game = std::make_shared<MpGameIdentifier>(*game);
    lobby->swingDeviceType = game->swingDeviceType;
  }
  lobby->room = RavorerLogic::CreateGame(reply);
  lobby->localActorNum = reply.actorNr;
  lobby->timeOut = timeOut;
  lobby->StartListening();
  return lobby;
}
LobbyRef MPAutoLobbyCommand::Create(BaseCommand* parent, const GameRoomResponse& reply,
                                    const std::shared_ptr<MpLobbyShootoutsNavSession>& shootout, TimeOut timeOut) {
  const auto lobby = Create(parent, reply, timeOut);
  lobby->shootout = shootout;
  return lobby;
}
LobbyRef MPAutoLobbyCommand::Create(BaseCommand* parent, const GameRoomResponse& reply,
                                    std::vector<std::string> inviteUserIds, TimeOut timeOut) {
  const auto lobby = Create(parent, reply, timeOut);
  lobby->inviteUserIds = std::move(inviteUserIds);
  return lobby;
}

Routine MPAutoLobbyCommand::RunInternal() {
  const NotificationManagerCommand::Pause noBanners;  // the versus panel would cover them
  players = {PlayerLogic::CurrentPlayer()};
  while (!isStopped) {
    hasNews = false;
    const State next = ChooseState();
    if (next == State::Failing) co_return;
    if (next == State::Playing) {
      if (PlayGame()) result = Result::PlayGame;
      co_return;
    }
    if (!co_await Do(next)) co_return;
  }
}

// The steps are checked in order, and again after each step, since events can change the room at any time.
MPAutoLobbyCommand::State MPAutoLobbyCommand::ChooseState() {
  if (!game) return FailWith(FailureReason::None);
  UpdateTimer();
  // A game that is already set up counts, even if the round has ended since.
  if (shootout && !setupData && DateTime::UtcNow() >= shootout->model.currentPlayablePhaseUtc) {
    shootout->SetShootoutErrorCode(ServerError::ShootoutRoundNotActive, {});
    return FailWith(FailureReason::ShootoutError);
  }
  if (swingDeviceType != SwingDeviceManager::swingDeviceMode()) return State::DisplaySwingDeviceMismatchError;
  if (didHostQuit) return FailWith(FailureReason::HostQuit);
  const auto self = LocalActor();
  if (!self) return FailWith(FailureReason::None);

  using enum MpPlayerEquipState;
  if (self->state == RavorerActorState::Inactive) return State::SendingActivate;
  if (!inviteUserIds.empty()) return State::SendingInvite;
  if (FindActorWithoutProfile()) return State::SendingGetProfile;
  if (shootout && self->ShootoutBlock().empty()) return State::SendingShootoutBlock;
  if (self->EquipState() < Done) return State::SendingDoneEquipping;

  if (RavorerLogic::GetNumActorsInState(*room, RavorerActorState::Inactive) > 0) {
    return State::WaitingForPlayersToActivate;
  }
  if (RavorerLogic::GetNumActorsInState(*room, RavorerActorState::Active) < room->minAS) {
    return CanMorePlayersJoin() ? State::WaitingForMorePlayers : FailWith(FailureReason::PlayerQuit);
  }
  if (!HasEverybody(Done)) return State::WaitingForAllPlayersDoneEquipping;
  if (room->state != RavorerGameState::Running) {
    return IsLocalPlayerHost() ? State::SendingStart : State::WaitingForStart;
  }
  if (self->EquipState() != ReadyToPlay) return State::SendingReadyToPlay;
  if (!HasEverybody(ReadyToPlay)) return State::WaitingForAllPlayersReadyToPlay;
  if (!setupData) return IsLocalPlayerHost() ? State::SendingGameSetup : State::WaitingForGameSetup;
  return firstActorNum == 0 ? State::WaitingForFirstTurn : State::Playing;
}
MPAutoLobbyCommand::State MPAutoLobbyCommand::FailWith(FailureReason reason) {
  failureReason = reason;
  return State::Failing;
}

RoutineOf<bool> MPAutoLobbyCommand::Do(State step) {
  switch (step) {
    case State::SendingActivate: co_return co_await SendActivate();
    case State::SendingInvite: co_return co_await SendInvite();
    case State::SendingGetProfile: co_return co_await SendGetProfile();
    case State::SendingShootoutBlock: co_return co_await SendShootoutBlock();
    case State::SendingDoneEquipping: co_return co_await SendEquipState(MpPlayerEquipState::Done);
    case State::SendingStart: co_return co_await SendStart();
    case State::SendingReadyToPlay: co_return co_await SendEquipState(MpPlayerEquipState::ReadyToPlay);
    case State::SendingGameSetup: co_return co_await SendGameSetup();
    case State::DisplaySwingDeviceMismatchError: co_await ShowSwingDeviceMismatch(); co_return false;
    default: co_await Until([this] { return hasNews; }); co_return true;
  }
}

Routine MPAutoLobbyCommand::ShowSwingDeviceMismatch() {
  const std::string text =
      ZuzuStrings::GetSwingDeviceMismatchError(swingDeviceType, SwingDeviceManager::swingDeviceMode());
  ErrorTrackingManager::LeaveBreadcrumb(text);
  co_await Call(ErrorDialogCommand::Create(nullptr, ZuzuStrings::oops(), text, ZuzuStrings::Ok()));
  if (!isStopped) failureReason = FailureReason::SwingDeviceMismatch;
}

bool MPAutoLobbyCommand::PlayGame() {
  const auto first = RavorerLogic::FindActorByNum(*room, firstActorNum);
  if (!first) return false;
  MpGameStart::Lobby lobby{.game = *game, .room = room, .news = newsOfGame};
  for (const auto& player : players) lobby.participants.players[player->userId] = player;
  lobby.participants.activeUserId = first->userId;
  if (shootout) {
    lobby.participants.shootout =
        std::make_shared<InGameShootoutsNavSession>(InGameShootoutsNavSession{shootout->model});
  }
  const auto request = CreateSetupRequest();
  if (!isRematch) MpGameStart::UseFirstTee(*request, *setupData);
  return MpGameStart::Start(lobby, request, *setupData) != nullptr;
}

// Requests, sent one at a time without a progress panel. Each returns whether the lobby continues.

SendOptions MPAutoLobbyCommand::UntilStopped(std::vector<std::int32_t> quietErrors) const {
  const auto isNews = [quietErrors = std::move(quietErrors)](const Request& failed) {
    return std::ranges::none_of(quietErrors, [&](std::int32_t error) { return FailedWith(failed, error); });
  };
  return {.showProgress = false, .shouldShowFailure = isNews, .isCalledOff = [this] { return isStopped; }};
}

template <class RoomRequest>
RoutineOf<bool> MPAutoLobbyCommand::SendToRoom(Ref<RoomRequest> request) {
  if (!co_await Send(this, request, UntilStopped())) co_return false;
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
  co_return true;
}

RoutineOf<bool> MPAutoLobbyCommand::SendActivate() {
  const auto request = New<ActivateRequest>();
  if (!co_await Send(this, request, UntilStopped())) co_return false;
  RavorerLogic::UpdateGame(*room, *request->response);
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
  co_return true;
}

RoutineOf<bool> MPAutoLobbyCommand::SendInvite() {
  const auto request = New<InviteRequest>();
  request->actors = inviteUserIds;
  request->msg = EscapeUrl("{" + game->EncodeDataString() + "}");
  request->reserveSlot = true;
  inviteUserIds.clear();
  co_return co_await SendToRoom(request);
}

RoutineOf<bool> MPAutoLobbyCommand::SendGetProfile() {
  const auto request = New<GetProfileRequest>(FindActorWithoutProfile()->userId);
  request->includeMultiPlayerResults =
      MobileConfigRepository::Vars().enableHeadToHeadStats && !PlayerLogic::FindUserStatData(request->userId);
  if (!co_await Send(this, request, UntilStopped())) co_return false;
  players.push_back(MPLobbyLogic::TakeOpponent(*request));
  OnOpponentProfileLoaded.Raise(*request->response);
  co_return true;
}

RoutineOf<bool> MPAutoLobbyCommand::SendShootoutBlock() {
  const std::string block = shootout->model.shootoutBlock;
  const auto request = New<SetPropertyRequest>(SetPropertyRequest::Target::Game, SetPropertyRequest::Action::Update,
                                               NamedValues{{RavorerActor::kPropertyShootoutBlock, block}}, true);
  if (!co_await SendToRoom(request)) co_return false;
  if (const auto self = LocalActor()) self->properties[RavorerActor::kPropertyShootoutBlock] = block;
  co_return !block.empty();  // without a block the shootout has no place for this player
}

RoutineOf<bool> MPAutoLobbyCommand::SendEquipState(MpPlayerEquipState equipState) {
  const NamedValues change{{RavorerActor::kPropertyEquipping, MpPlayerEquipStateHelper::Encode(equipState)}};
  const auto request = New<SetPropertyRequest>(SetPropertyRequest::Target::LocalPlayer,
                                               SetPropertyRequest::Action::Update, change, true);
  if (!co_await SendToRoom(request)) co_return false;
  if (const auto self = LocalActor()) self->SetEquipState(equipState);
  co_return true;
}

RoutineOf<bool> MPAutoLobbyCommand::SendStart() {
  const auto request = New<StartRequest>();
  request->data = {{RavorerGame::kPropertyKeyGameKey, RavorerRequestHandler::Instance().actorSessionId}};
  if (co_await Send(this, request, UntilStopped({ServerError::PlayersOnTheirWay}))) {
    room->state = RavorerGameState::Running;
    RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
    co_return true;
  }
  if (isStopped || request->errorCode != ServerError::PlayersOnTheirWay) co_return false;
  // Another client may have started the game, which the next events tell. Repeated requests would only delay them.
  PollGameServerEventsCommand::PollEventsImmediately();
  const Seconds pause(MPLobbyLogic::Config().lobbyPollingPeriod);
  co_await Until([this, pause] { return hasNews || !pause.KeepWaiting(); });
  co_return true;
}

RoutineOf<bool> MPAutoLobbyCommand::SendGameSetup() {
  const auto request = CreateSetupRequest();
  if (isRematch) request->maxPlayers = 2;
  if (co_await Send(this, request,
                    UntilStopped({std::begin(ServerError::GameNotSetUp), std::end(ServerError::GameNotSetUp)}))) {
    setupData = std::make_shared<GameSetupData>(request->response->data);
    co_return true;
  }
  if (!isStopped) failureReason = ReasonOf(*request);
  co_return false;
}
MPAutoLobbyCommand::FailureReason MPAutoLobbyCommand::ReasonOf(const GameSetupRequest& failed) {
  const std::string& ownId = ClientSession::Instance().userId;
  if (failed.errorCode == ServerError::PlayersRecentlyMatched) {
    if (players.size() > 1) ClientSession::Instance().recentPlayer = players[1]->userId;
    return FailureReason::PlayersRecentlyMatched;
  }
  const bool isOwnFault =
      std::ranges::find(failed.shootoutPlayersBlock, ownId, &GameSetupRequest::ShootoutPlayerBlock::userId) !=
      failed.shootoutPlayersBlock.end();
  if (failed.errorCode != ServerError::ShootoutRoundNotActive || !shootout || !isOwnFault) return FailureReason::None;
  shootout->SetShootoutErrorCode(failed.errorCode, failed.debugMessage);
  return FailureReason::ShootoutError;
}

Ref<GameSetupRequest> MPAutoLobbyCommand::CreateSetupRequest() const {
  const auto request = MpGameStart::CreateRequest(*game);
  if (game->coinsEntryFee.empty()) return request;
  // One character per player; '0' for players outside the shootout.
  for (const auto& actor : room->actors) {
    if (actor->actorNum <= RavorerGame::kVmActorNum) continue;
    const std::string block = actor->ShootoutBlock();
    request->shootoutBlocks += block.empty() ? '0' : block.front();
    if (actor->state == RavorerActorState::Active && !block.empty()) {
      request->shootoutPlayersBlock.push_back({actor->userId, block});
    }
  }
  return request;
}

// Room state

std::shared_ptr<RavorerActor> MPAutoLobbyCommand::LocalActor() const {
  return RavorerLogic::FindActorByNum(*room, localActorNum);
}
bool MPAutoLobbyCommand::IsLocalPlayerHost() const { return RavorerLogic::GetHostActorNum(*room) == localActorNum; }

std::shared_ptr<RavorerActor> MPAutoLobbyCommand::FindActorWithoutProfile() const {
  for (const auto& actor : room->actors) {
    const bool isPlayer = actor->actorNum != RavorerGame::kVmActorNum && !actor->userId.empty();
    if (isPlayer && std::ranges::find(players, actor->userId, &Player::userId) == players.end()) return actor;
  }
  return nullptr;
}
bool MPAutoLobbyCommand::CanMorePlayersJoin() const {
  const bool hasPlace = room->maxAS - int(room->actors.size()) - room->reservedSlots > 0;
  const bool canOtherInvite = room->moderatorActorNum != 0 && room->moderatorActorNum != localActorNum;
  return room->state == RavorerGameState::Setup && (hasPlace || canOtherInvite);
}
bool MPAutoLobbyCommand::HasEverybody(MpPlayerEquipState state) const {
  return std::ranges::all_of(room->actors, [&](const auto& actor) {
    const bool takesPart = actor->state == RavorerActorState::Active && actor->actorNum != RavorerGame::kVmActorNum;
    return !takesPart || actor->EquipState() >= state;
  });
}

// Timeout while there are too few players. In a rematch it covers the whole lobby.

void MPAutoLobbyCommand::UpdateTimer() {
  const bool isNeeded = isRematch || RavorerLogic::GetNumActorsInState(*room, RavorerActorState::Active) < room->minAS;
  if (!timeOut || isNeeded == endOfPatience.has_value()) return;
  endOfPatience.reset();
  if (isNeeded) endOfPatience = SteadyNow() + TimeSpan::FromSeconds(*timeOut);
  OnPatienceChange.Raise(isNeeded ? timeOut : std::nullopt);
}
void MPAutoLobbyCommand::Update() {
  if (IsRunning() && endOfPatience && SteadyNow() >= *endOfPatience) Stop(FailureReason::TimedOut);
}
void MPAutoLobbyCommand::Stop(FailureReason reason) {
  if (isStopped) return;
  isStopped = hasNews = true;
  failureReason = reason;
}

// Server events

void MPAutoLobbyCommand::StartListening() {
  RavorerRequestQueueCommand::Instance().AddSavedGameHandler(this);  // the saved game is the one this lobby starts
  RavorerRequestHandler::Instance().onEventsReceived.Add(this, &MPAutoLobbyCommand::OnEventsReceived);
  polling = PollingInterval::Add(this, MPLobbyLogic::Config().lobbyPollingPeriod);
}
void MPAutoLobbyCommand::StopListening() {
  if (!polling) return;
  RavorerRequestHandler::Instance().onEventsReceived.Remove(this, &MPAutoLobbyCommand::OnEventsReceived);
  std::exchange(polling, nullptr)->Remove();
}

// An event handler may end the lobby.
void MPAutoLobbyCommand::TakeOver(const EventList& news, LobbyEventQueue& meanwhile) {
  const EventList since = meanwhile.Close();
  RavorerRequestHandler::Instance().DispatchEvents(news);
  if (polling) OnEventsReceived(since);
}

void MPAutoLobbyCommand::OnEventsReceived(const EventList& events) {
  for (const auto& event : events) {
    if (firstActorNum != 0) newsOfGame.push_back(event);
    if (HandleEvent(*event)) hasNews = true;
  }
}
bool MPAutoLobbyCommand::HandleEvent(const BaseEvent& event) {
  if (const auto* change = event.As<PropertyChangedEvent>()) {
    RavorerLogic::HandlePropertyChanged(*room, *change);
    return change->data.contains(RavorerActor::kPropertyEquipping);
  }
  if (const auto* activated = event.As<ActivateEvent>()) {
    RavorerLogic::HandleActivate(*room, *activated);
  } else if (const auto* quit = event.As<QuitEvent>()) {
    HandleQuit(*quit);
  } else if (const auto* start = event.As<StartEvent>()) {
    RavorerLogic::HandleStart(*room, *start);
  } else if (const auto* join = event.As<JoinEvent>()) {
    RavorerLogic::HandleJoin(*room, *join);
  } else if (const auto* setup = event.As<GameSetupEvent>()) {
    setupData = std::make_shared<GameSetupData>(setup->data);
    setupData->swingDeviceType = swingDeviceType;
  } else if (const auto* turn = event.As<FirstTurnEvent>()) {
    firstActorNum = turn->actorNum;
  } else {
    return false;
  }
  ErrorTrackingManager::LeaveEventBreadcrumb("MPAutoLobbyCommand.HandleRavorerEvent", event);
  return true;
}

void MPAutoLobbyCommand::HandleQuit(const QuitEvent& event) {
  // Never cleared: a later quit in the same list must not undo it.
  if (room->moderatorActorNum != 0 && room->moderatorActorNum == event.sourceActorNum) didHostQuit = true;
  const auto quitter = RavorerLogic::FindActorByNum(*room, event.sourceActorNum);
  RavorerLogic::HandleQuit(*room, event);
  quitReason = RavorerLogic::GetQuitReason(event, quitter);
  if (isRematch) return Stop(FailureReason::PlayerQuit);
  if (quitReason == NameOf(FailureReason::PlayersRecentlyMatched)) {
    for (const auto& actor : room->actors | std::views::reverse) {
      const bool isOpponent = actor->actorNum != RavorerGame::kVmActorNum && actor->actorNum != localActorNum;
      // Runs backwards, so that the first opponent remains.
      if (isOpponent) ClientSession::Instance().recentPlayer = actor->userId;
    }
  }
}
