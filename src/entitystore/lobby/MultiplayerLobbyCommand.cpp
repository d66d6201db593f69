/*
 * Runs a multiplayer lobby on a model of slots, whose states wait for promises that network
 * events, finished requests or deadlines complete. `Create` begins to collect events at once, and
 * `RunInternal` checks the room and builds the slots before the first frame. Each frame turns the
 * collected input into completed promises, lets `LobbyStates` react and looks for a result. When
 * the game starts, the frames go on beside `LobbyGameStart` until that exits or the lobby ends.
 */
#include "entitystore/lobby/MultiplayerLobbyCommand.h"

#include "core/config/MobileConfigPlay.h"
#include "engine/ui/DebugPass.h"
#include "engine/web/WebForm.h"
#include "entitystore/DebugWindow.h"
#include "entitystore/lobby/LobbyGameStart.h"
#include "entitystore/lobby/LobbyQuery.h"
#include "multiplayer/match/MPLobbyLogic.h"
#include "net/api/multiplayer/KickPlayerRequest.h"
#include "net/events/SessionEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerGame.h"
#include "net/transport/game/RavorerRequestHandler.h"

using namespace LobbyComponents;
using Result = MultiplayerLobbyCommandResult;

static const SendOptions silently{
    .showProgress = false, .showFailureMessage = false, .allowCancel = CancelFlags::Never};

Ref<MultiplayerLobbyCommand> MultiplayerLobbyCommand::Create(BaseCommand* parent, Side side,
                                                             const GameRoomResponse& room,
                                                             Ref<LobbyEventQueue> events) {
  const auto command = TypedBaseCommand::Create(parent);
  command->side = side;
  command->room = room;
  // With a `maxAS` of 5, `maxSlot` is 4: slot 0 for the host and slots 1 to 3 for guests.
  command->maxSlot = room.maxAS - 1;  // The server has a place of its own.
  command->gameIdentifier = MpGameIdentifier::CreateFromNameString(room.name);
  command->newsBefore = std::move(events);

  MultiplayerLobbyCommand* self = command;
  // Events are just queued here; `StepFrame` takes them out one by one, so no promise is completed
  // in the middle of a network callback.
  RavorerRequestHandler::Instance().onEventsReceived.Add(
      self, [self](const EventList& events) { self->news.insert(self->news.end(), events.begin(), events.end()); });
  RavorerRequestQueueCommand::Instance().onNotification.Add(self, [self](Notification notification) {
    if (LobbyEventQueue::IsRemovalNotice(notification)) self->wasKicked = true;
  });
  command->polling = PollingInterval::Add(self, MPLobbyLogic::Config().lobbyPollingPeriod);
  return command;
}

void MultiplayerLobbyCommand::Enabled() {
  if constexpr (DebugPass::isBuilt) {
    DebugPass::OnDraw().Add(this, [this] {
      if (DebugWindow::IsInFront(Parent())) lobbyDebugView.Render(lobbyDataViewContext);
    });
  }
}
void MultiplayerLobbyCommand::Disabled() {
  if constexpr (DebugPass::isBuilt) DebugPass::OnDraw().RemoveAll(this);
}

Routine MultiplayerLobbyCommand::RunInternal() {
  // Must come before `Build`, which dereferences `gameIdentifier` and turns positions in the room
  // into slot indices.
  if (!IsRoomValid()) {
    result = Result::Error;
    co_return;
  }
  Build();
  while (result == Result::Invalid) {
    result = StepFrame();
    co_await NextFrame();
  }
  const bool isPlaying = result == Result::PlayGame || result == Result::RemotePlayGame;
  if (isPlaying && !co_await StartIntoGame()) result = Result::Error;
}

// The room's data comes partly from other players' clients, so it can be wrong.
bool MultiplayerLobbyCommand::IsRoomValid() const {
  // The server's seat plus those of the players. Without the clamp, a negative `maxSlot` would be
  // converted to a huge unsigned number.
  const std::size_t seats = std::size_t(std::max(maxSlot, 0)) + 1;
  return gameIdentifier && maxSlot >= 1 && maxSlot <= int(SlotIndex::Count) && room.actors.size() <= seats &&
         (side == Side::Host || room.actors.size() >= 3);
}

// ---- Initial slots

void MultiplayerLobbyCommand::Build() {
  const LobbyDataViewContextBlock block(lobbyDataViewContext);
  const bool isHost = side == Side::Host;
  states = std::make_unique<LobbyStates>(
      *this, *model, isHost ? EscapeUrl("{" + gameIdentifier->EncodeDataString() + "}") : std::string());

  model->lobbyLobbyEntity = model->CreateLobbyEntity();
  model->lobbyLobbyEntity.SetComponent(Lobby{});
  model->CreateLobbyStateChange(LobbyStateType::Initial);
  model->CreateInitialSlot(SlotIndex::ZaraRU, SlotStateType::ZaraRU, SlotUserInfo{"ZaraRU", "ZaraRU"},
                           SlotRavorerGameInfo{RavorerGame::kVmActorNum, SlotRavorerGameInfo::StateType::Ready});
  if (isHost) {
    BuildHost();
  } else {
    BuildGuest();
  }

  // The queue's events go in front, as `news` is read from there and may already hold events that
  // came after `Create`. `|=` keeps a removal that was noticed in the meantime.
  const EventList before = newsBefore ? newsBefore->Close() : EventList();
  news.insert(news.begin(), before.begin(), before.end());
  wasKicked |= newsBefore && newsBefore->WasKicked();
  newsBefore = nullptr;
}

void MultiplayerLobbyCommand::BuildHost() {
  const auto& session = ClientSession::Instance();
  model->CreateInitialSlot(SlotIndex::Slot0, SlotStateType::HostInitialState,
                           SlotUserInfo{session.username, session.userId},
                           SlotRavorerGameInfo{room.actorNr, SlotRavorerGameInfo::StateType::Ready});
  for (int i = 1; i < maxSlot; ++i) model->CreateInitialSlot(ConvertFrom(i), SlotStateType::Initial);
}

// The server lists itself first, then the host.
void MultiplayerLobbyCommand::BuildGuest() {
  // The order of the tests matters: position 1 is the host whatever its state, and an actor that
  // is not active counts as invited even before its user ID is compared.
  const auto stateOf = [](std::size_t position, const RavorerActorData& actor) {
    if (position == 1) return SlotStateType::GuestHost;
    if (actor.state != RavorerActorState::Active) return SlotStateType::GuestWaitingForInviteResult;
    return actor.userId == ClientSession::Instance().userId ? SlotStateType::LocalGuestEquippingRequestSettingUp
                                                            : SlotStateType::GuestJoined;
  };
  for (std::size_t i = 1; i < room.actors.size(); ++i) {
    const RavorerActorData& actor = room.actors[i];
    model->CreateInitialSlot(ConvertFrom(int(i) - 1), stateOf(i, actor), SlotUserInfo{actor.username, actor.userId},
                             SlotRavorerGameInfo{actor.actorNum, SlotRavorerGameInfo::StateType::ReadyGuest});
  }
  // With four actors (server, host, two guests) and a `maxSlot` of 4, the loop above fills slots 0
  // to 2, and this one begins at 3 and adds the last.
  for (int i = int(room.actors.size()) - 1; i < maxSlot; ++i) {
    model->CreateInitialSlot(ConvertFrom(i), SlotStateType::GuestInitial);
  }
}

// ---- Each frame

// Returns how the lobby ends, or `Invalid` if it continues.
MultiplayerLobbyCommandResult MultiplayerLobbyCommand::StepFrame() {
  const LobbyDataViewContextBlock block(lobbyDataViewContext);
  CompleteExpiredPromises();
  if (wasKicked) CompleteKick();
  // Each waiting event gets a pass of its own after the first one, so two events make three
  // passes. The states entered in between can create the promises that the next event completes.
  for (;;) {
    states->HandleCompletions();
    states->HandleUserActions();
    const Result live = LiveResult();
    // Once there is a result, no new state is entered, and remaining events stay queued for the
    // next call.
    if (live == Result::Invalid) states->EnterNewStates();
    // Has to come before the next event: the completions made for it must last until
    // `HandleCompletions` in the next pass.
    LobbyEntity::DestroyEntities(LobbyQuery::GetFrameData.Many());
    if (live != Result::Invalid || news.empty()) return live;
    const News event = news.front();
    news.pop_front();
    CompletePromisesFor(event);
  }
}

MultiplayerLobbyCommandResult MultiplayerLobbyCommand::LiveResult() {
  const auto& results = LobbyQuery::GetLobbyResult.Many();
  if (results.empty()) return Result::Invalid;
  const auto [carrier, action] = results.front();
  // The host's event is taken from the promise on the same entity as the result and kept in a
  // member, because `StartIntoGame` needs it after this frame.
  if (action.result == Result::RemotePlayGame) {
    for (const auto& [entity, completed] : LobbyQuery::GetSlotPromiseCompleted.Many()) {
      if (completed.slotPromiseArchetype.lobbyEntity != carrier) continue;
      gameSetupEvent = completed.slotPromiseCompletedArchetype.RavorerPromiseCompleted().baseEvent;
    }
  }
  return action.result;
}

// ---- Completing promises

void MultiplayerLobbyCommand::CompleteExpiredPromises() {
  // Running out of time completes a promise without an event; it does not fail it.
  for (const auto& row : LobbyQuery::GetExpiredSlotPromiseByDateTime.Many(DateTime::UtcNow())) {
    model->CreateSlotPromiseCompleted(Promise(row.lobbyEntity));
  }
}

void MultiplayerLobbyCommand::CompletePromisesFor(const News& event) {
  bool isExpected = false;
  for (const auto& row : LobbyQuery::GetSlotPromiseByEventCode.Many(EventCode(event->code))) {
    const Promise promise(row.lobbyEntity);
    if (!Concerns(promise, *event)) continue;
    model->CreateSlotRavorerPromiseCompleted(promise, event);
    isExpected = true;
  }
  if (!isExpected) SendAway(*event);
}

bool MultiplayerLobbyCommand::Concerns(const Promise& promise, const BaseEvent& event) const {
  const LobbySlotArchetype slot = promise.SlotArchetype();
  // At the host, a join has to come from the user in this slot: with A invited to slot 1 and B to
  // slot 2, B's join completes just the promise of slot 2.
  if (const auto* join = event.As<JoinEvent>()) {
    return side == Side::Guest || join->userId == slot.SlotUserInfo().userId;
  }
  // A slot without an actor number yet accepts the event from any sender.
  return !slot.HasSlotRavorerGameInfo() || event.sourceActorNum == slot.SlotRavorerGameInfo().actorNr;
}

// The search for games can also lead uninvited players here. They are removed.
void MultiplayerLobbyCommand::SendAway(const BaseEvent& event) {
  if (side == Side::Guest || !event.As<JoinEvent>()) return;
  const auto request = New<KickPlayerRequest>();
  request->actorNr = event.sourceActorNum;
  SendInBackground(this, request, silently);
}

void MultiplayerLobbyCommand::CompleteKick() {
  const auto& own = LobbyQuery::GetSlotByUserId.Single(ClientSession::Instance().userId).selectedComponent;
  const LobbyQuery::SlotPromiseError kick{own.slotIndex, Notification::ActorSessionKicked};
  // If the player's own slot has no promise for this notification, the loop does nothing, the flag
  // stays set and the next frame tries again.
  for (const auto& row : LobbyQuery::GetSlotRavorerErrorPromiseBySlotIndex.Many(kick)) {
    RavorerRequestHandler::Instance().ClearActorSessionId();
    model->CreateSlotRavorerPromiseError(Promise(row.lobbyEntity), kick.notification);
    wasKicked = false;  // kept in the first frame, when no slot waits for this yet
  }
}

void MultiplayerLobbyCommand::ExecuteRavorerRequest(Promise promise, Ref<RavorerRequest> request) {
  StartRoutine(Execute(promise, std::move(request)));
}
// The parameters are passed by value because the coroutine outlives the call that started it, and
// references could dangle.
Routine MultiplayerLobbyCommand::Execute(Promise promise, Ref<RavorerRequest> request) {
  const bool isDone = co_await Send(this, request, silently);
  const bool isAwaited = promise.Exist();  // false if the slot has changed its state since
  if (isAwaited && isDone) model->CreateSlotPromiseCompleted(promise);
  if (isAwaited && !isDone) states->OnRequestFailed(promise);
  const auto* answer = dynamic_cast<const IRavorerRequestWithEvents*>(&*request);
  // The events are passed on even if the promise is gone, since other slots may wait for them.
  if (isDone && answer) RavorerRequestHandler::Instance().DispatchEvents(answer->GetEventList());
}

void MultiplayerLobbyCommand::ExecuteCommand(Promise promise, Ref<BaseCommand> command) {
  StartRoutine(Execute(promise, std::move(command)));
}
Routine MultiplayerLobbyCommand::Execute(Promise promise, Ref<BaseCommand> command) {
  co_await Call(command);
  if (promise.Exist()) model->CreateSlotPromiseCompleted(promise);
}

// ---- The game

// The lobby keeps running until then, to receive the first turn or the player's removal.
RoutineOf<bool> MultiplayerLobbyCommand::StartIntoGame() {
  if (side == Side::Host) states->ReportReadyToPlay();
  const auto start =
      LobbyGameStart::Create(this, {*gameIdentifier, room, gameSetupEvent, std::ref(lobbyDataViewContext)});
  start->Run();
  while (start->GetState() < State::Exited) {
    const Result live = StepFrame();
    // A `PlayGame` result does not end the loop; just leaving or an error breaks off the start.
    if (live == Result::Quit || live == Result::Error) break;
    co_await NextFrame();
  }
  start->Destroy();
  co_return start->hasGame;
}
