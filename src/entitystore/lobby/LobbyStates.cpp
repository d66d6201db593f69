/*
 * Runs the lobby as two state machines, one for each slot and one for the lobby as a whole.
 * Entering a slot state replaces the slot's actions and promises with those of the new state; a
 * triggered action or a completed promise then moves the slot on. The lobby's state isn't moved by
 * events but derived from all slots, so EnterNewStates settles the slots first. Hosts and guests
 * share this machinery and differ in the states they use, chosen by whether there is an invitation
 * text. Handlers are registered once in the constructor and keep `this`, so the object must
 * outlive their use.
 */
#include "entitystore/lobby/LobbyStates.h"

#include "entitystore/lobby/LobbyQuery.h"
#include "entitystore/lobby/MultiplayerLobbyCommand.h"
#include "net/api/multiplayer/InviteRequest.h"
#include "net/api/multiplayer/KickPlayerRequest.h"
#include "net/api/multiplayer/SetPropertyRequest.h"
#include "net/events/GameEvents.h"
#include "net/events/SessionEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerGame.h"
#include "net/transport/game/RavorerRequest.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "social/FriendData.h"

using namespace LobbyComponents;
namespace {
// The state to which a slot returns if its player can't be removed
struct FormerState {
  // Kick sets it, Advance replaces it while the removal is pending, and OnRequestFailed reads it.
  SlotStateType state;
};
}  // namespace

// An empty invitation means that this client is a guest. The test reads this->invitation because
// the parameter of the same name has been moved from by then. Members are initialised in the order
// of their declaration, so `invitation` must be declared before isGuest, and isGuest before the
// two states chosen by it.
LobbyStates::LobbyStates(MultiplayerLobbyCommand& lobby, LobbyModel& model, std::string invitation)
    : lobby(lobby),
      model(model),
      invitation(std::move(invitation)),
      isGuest(this->invitation.empty()),
      initialState(isGuest ? SlotState::GuestInitial : SlotState::Initial),
      addPlayerState(isGuest ? SlotState::GuestAddPlayerState : SlotState::AddPlayerState),
      slotPromiseCompletedHandler(LobbyQuery::GetSlotPromiseCompleted,
                                  [](const Completed& completed) { return completed.slotPromiseArchetype.Type(); }),
      userTriggeredSlotActionHandler(
          LobbyQuery::GetUserTriggeredSlotAction,
          [](const UserTriggeredSlotAction& triggered) { return triggered.slotAction.type; }),
      slotStateChangeHandler(
          LobbyQuery::GetSlotStateChange, [](const SlotStateChange& change) { return change.state; },
          [this](const auto& change, const auto& handler) { EnterSlotState(change, handler); }),
      lobbyTransition(LobbyQuery::GetLobby, [](const Lobby& lobby) { return lobby.lobbyState; }),
      lobbyStateChangeHandler(
          LobbyQuery::GetLobbyStateChange, [](const LobbyStateChange& change) { return change.state; },
          [this](const auto& change, const auto& handler) { EnterLobbyState(change, handler); }) {
  AddCompletions();
  AddUserActions();
  AddHostStates();
  AddGuestStates();
  AddStatesOfOwnPlaceAtGuests();
  // Only this state offers TeeOff, so the game can't be started from the others. EnterLobbyState
  // has removed the former actions before this runs.
  lobbyStateChangeHandler.AddHandler(LobbyState::ReadyValid, [this](auto&) {
    this->model.CreateLobbyAction(ActionType::TeeOff, LobbyResultAction{MultiplayerLobbyCommandResult::PlayGame});
  });
  for (const auto state :
       {LobbyState::Initial, LobbyState::SelectFriend, LobbyState::SubCommand, LobbyState::ReadyValid}) {
    lobbyTransition.AddTransition(state, [this](LobbyState current) { ChangeLobbyState(current); });
  }
}

// Handling a change can cause further ones: when a slot takes a player, OfferFreeSlot moves the
// next empty slot on, and that change needs another round. Only when no slot change is left is the
// lobby's state derived, as it would otherwise rest on slots that are about to change. The
// transition merely creates a LobbyStateChange, which the last line then carries out.
void LobbyStates::EnterNewStates() {
  while (!LobbyQuery::GetSlotStateChange.Many().empty()) {
    slotStateChangeHandler.Run(true);
    Renumber();
    OfferFreeSlot();
  }
  lobbyTransition.Run();
  lobbyStateChangeHandler.Run(false);
}

// ---- The lobby

void LobbyStates::EnterLobbyState(const LobbyStateChange& change, const LobbyStateHandlers::Handler& handler) {
  // Removes the former state's actions before the handler adds new ones. Quit is created again
  // each time, so the user can leave from every state entered here.
  LobbyEntity::DestroyEntities(LobbyQuery::GetLobbyAction.Many());
  model.CreateLobbyAction(ActionType::Quit, LobbyResultAction{MultiplayerLobbyCommandResult::Quit});
  handler(change);
  model.lobbyLobbyEntity.SetComponent(Lobby{change.state});
}

// The first match wins. If an equipment command runs while a slot selects a friend, the result is
// SubCommand, and SelectFriend follows once the command has ended. No change is created when the
// state stays the same, since entering it again would replace its actions.
void LobbyStates::ChangeLobbyState(LobbyState current) {
  const LobbyState due = !LobbyQuery::GetActiveCommandPromise.Many().empty()   ? LobbyState::SubCommand
                         : !LobbyQuery::SlotInSelectFriendState.Many().empty() ? LobbyState::SelectFriend
                         : IsReady()                                           ? LobbyState::ReadyValid
                                                                               : LobbyState::Initial;
  if (due != current) model.CreateLobbyStateChange(due);
}

// The host can start once another player is ready and no slot waits for one.
bool LobbyStates::IsReady() const {
  // The host's own slot counts too, hence more than one. With four slots, two ready and two idle
  // give 2 + 2 = 4 and the host can start. If one of the idle slots sends an invitation, it is
  // neither ready nor idle, and 2 + 1 no longer equals 4.
  const std::size_t ready = LobbyQuery::GetReadyForGameSlot.Many().size();
  return !isGuest && ready > 1 &&
         ready + LobbyQuery::GetSortedIdleSlot.Many().size() == LobbyQuery::GetOrderedSlots.Many().size();
}

// ---- Slots

void LobbyStates::EnterSlotState(const SlotStateChange& change, const SlotStates::Handler& handler) {
  const Slot slot = change.slotArchetype;
  if (!slot.Exist()) return;  // an earlier change of this frame has emptied it
  // Read now, because the handler may destroy the slot, and the index is then the only way to find
  // its successor.
  const SlotIndex index = slot.Slot().slotIndex;
  // Must happen before the handler, which creates the new state's actions and promises for the
  // same index. Without it, an old timer or event could still move the slot out of its new state.
  LobbyEntity::DestroyEntities(LobbyQuery::GetSlotActionBySlotIndex.Many(index));
  LobbyEntity::DestroyEntities(LobbyQuery::GetSlotPromiseBySlotIndex.Many(index));
  // The focus belongs to a state and not to the slot. States that need it set it again in their
  // handlers.
  slot.RemoveComponent<SlotFocus>();
  handler(change);
  // Stored after the handler, so that Kick can still read the state the slot comes from. After
  // Empty the old entity is gone, and its replacement already has its state.
  if (slot.Exist()) slot.SetComponent(LobbyComponents::Slot{index, change.state});
  // Looked up again by index because Empty has put a new entity in the slot's place. That one has
  // no user info, so it isn't watched.
  const Slot now = LobbyQuery::GetSlotByIndex.Single(index);
  if (now.HasSlotUserInfo()) Watch(now);
}

// The player of any slot may be removed at any time.
void LobbyStates::Watch(Slot slot) {
  // Runs after each state change, since EnterSlotState destroys these promises together with the
  // others. When another player is kicked, just the slot is emptied; when the local player is, the
  // promises below carry a result that ends the lobby.
  if (slot.SlotUserInfo().userId != ClientSession::Instance().userId) {
    return Await(slot, PromiseType::KickGuestPlayer, EventCode::Kicked);
  }
  model.CreateRavorerErrorSlotPromise(slot, Notification::ActorSessionKicked,
                                      LobbyResultAction{MultiplayerLobbyCommandResult::Error});
  model.CreateSlotPromise(slot, PromiseType::KickLocalPlayer, EventCode::Kicked,
                          LobbyResultAction{MultiplayerLobbyCommandResult::Quit});
}

// Empty slots go to the end.
void LobbyStates::Renumber() {
  // Both lists are combined before any index is changed. With players at 0 and 2 and an empty slot
  // at 1, the order becomes 0, 2, 1: the second player gets index 1 and the empty slot index 2.
  // Promises and actions refer to the slot's entity, so they stay with their player.
  std::vector<Slot> slots = LobbyQuery::GetOrderedSlotsNotInState.Many(initialState);
  const auto& empty = LobbyQuery::GetOrderedSlotsInState.Many(initialState);
  slots.insert(slots.end(), empty.begin(), empty.end());
  for (int position = 0; const Slot slot : slots) {
    const SlotIndex index = ConvertFrom(position++);
    if (slot.Slot().slotIndex != index) slot.SetComponent(LobbyComponents::Slot{index, slot.Slot().state});
  }
}

// At most one slot is offered at a time, and the focus marks it. Runs after Renumber, so the first
// empty slot directly follows the occupied ones. In a full lobby nothing happens.
void LobbyStates::OfferFreeSlot() {
  if (!LobbyQuery::GetSlotFocus.Many().empty()) return;
  const auto& empty = LobbyQuery::GetOrderedSlotsInState.Many(initialState);
  if (!empty.empty()) Move(empty.front(), addPlayerState);
}

// ---- The slots' states

void LobbyStates::When(SlotState state, std::function<void(Slot)> enter) {
  // Handlers get the slot alone, as the state is known from the registration.
  slotStateChangeHandler.AddHandler(
      state, [enter = std::move(enter)](const SlotStateChange& change) { enter(change.slotArchetype); });
}

void LobbyStates::AddHostStates() {
  When(SlotState::Initial, [this](Slot slot) { Empty(slot); });
  // Creates no promise, so GetSortedIdleSlot still counts this slot and the host can start without
  // filling it.
  When(SlotState::AddPlayerState, [this](Slot slot) {
    Offer(slot, ActionType::GetFriends);
    slot.SetComponent(SlotFocus{});
  });
  When(SlotState::SelectFriendState, [this](Slot slot) { OfferFriends(slot); });
  When(SlotState::SendingInviteRequest, [this](Slot slot) { Invite(slot); });
  When(SlotState::WaitingForInviteResult, [this](Slot slot) {
    Await(slot, PromiseType::Activate, EventCode::Activate);
    Await(slot, PromiseType::Quit, EventCode::Quit);
    Offer(slot, ActionType::CancelSlotOperation);
  });
  // The guest can finish at once or open the equipment first, so both reports are awaited: Done
  // leads to Joined, Started to EquippingEquipping. There only Done is awaited.
  When(SlotState::EquippingSettingUp, [this](Slot slot) {
    model.CreateSlotPropertyChangedPromise(slot, MpPlayerEquipState::Done);
    model.CreateSlotPropertyChangedPromise(slot, MpPlayerEquipState::Started);
    AwaitTenSeconds(slot, PromiseType::SettingUpTimer);
    Await(slot, PromiseType::Quit, EventCode::Quit);
    Offer(slot, ActionType::CancelSlotOperation);
  });
  When(SlotState::EquippingEquipping, [this](Slot slot) {
    model.CreateSlotPropertyChangedPromise(slot, MpPlayerEquipState::Done);
    Await(slot, PromiseType::Quit, EventCode::Quit);
    Offer(slot, ActionType::CancelSlotOperation);
  });
  // Waits for nothing but the player leaving, which makes the slot count as ready for the game.
  When(SlotState::Joined, [this](Slot slot) {
    Offer(slot, ActionType::CancelSlotOperation);
    Await(slot, PromiseType::Quit, EventCode::Quit);
  });
  When(SlotState::Kicking, [this](Slot slot) { Kick(slot); });
}

void LobbyStates::AddGuestStates() {
  When(SlotState::GuestInitial, [this](Slot slot) { Empty(slot); });
  // The promises for GameSetup and Quit carry a result, so either event ends the lobby for this
  // guest, with RemotePlayGame or Quit. FirstTurn carries none and is handled by OnFirstTurn.
  When(SlotState::GuestHost, [this](Slot slot) {
    Await(slot, PromiseType::FirstTurn, EventCode::FirstTurn);
    model.CreateSlotPromise(slot, PromiseType::GameSetup, EventCode::GameSetup,
                            LobbyResultAction{MultiplayerLobbyCommandResult::RemotePlayGame});
    // Without the host, nobody could start the game.
    model.CreateSlotPromise(slot, PromiseType::Quit, EventCode::Quit,
                            LobbyResultAction{MultiplayerLobbyCommandResult::Quit});
  });
  // Guests can't invite, so the slot offers no action and waits for a Join event. The focus keeps
  // OfferFreeSlot from preparing a second slot for the same event.
  When(SlotState::GuestAddPlayerState, [this](Slot slot) {
    Await(slot, PromiseType::Quit, EventCode::Quit);
    Await(slot, PromiseType::Join, EventCode::Join);
    slot.SetComponent(SlotFocus{});
  });
  When(SlotState::GuestWaitingForInviteResult, [this](Slot slot) {
    Await(slot, PromiseType::Activate, EventCode::Activate);
    Await(slot, PromiseType::Quit, EventCode::Quit);
  });
  When(SlotState::GuestJoined, [this](Slot slot) { Await(slot, PromiseType::Quit, EventCode::Quit); });
  When(SlotState::ZaraRU, [this](Slot slot) { Await(slot, PromiseType::FirstTurn, EventCode::FirstTurn); });
}

// The guest's own slot first reports Done, then offers Equip and DoneEquipping for ten seconds.
// DoneEquipping or the timer leads straight to LocalGuestJoined, as Done has been reported
// already. Equip reports Started, opens the equipment, and reports Done again after it closes.
// LocalGuestJoined finally reports ReadyToPlay.
void LobbyStates::AddStatesOfOwnPlaceAtGuests() {
  // Hosts expect a guest to report "Done" first.
  When(SlotState::LocalGuestEquippingRequestSettingUp, [this](Slot slot) {
    ReportEquipState(slot, PromiseType::LocalGuestEquippingSettingUpRequest, MpPlayerEquipState::Done);
  });
  When(SlotState::LocalGuestEquippingSettingUp, [this](Slot slot) {
    Offer(slot, ActionType::Equip);
    Offer(slot, ActionType::DoneEquipping);
    AwaitTenSeconds(slot, PromiseType::LocalGuestEquippingSettingUpTimer);
  });
  When(SlotState::LocalGuestEquippingRequestEquipping, [this](Slot slot) {
    ReportEquipState(slot, PromiseType::LocalGuestEquippingEquippingRequest, MpPlayerEquipState::Started);
  });
  When(SlotState::LocalGuestEquippingEquipping, [this](Slot slot) { OpenEquipment(slot); });
  When(SlotState::LocalGuestEquippingRequestDone, [this](Slot slot) {
    ReportEquipState(slot, PromiseType::LocalGuestEquippingDoneRequest, MpPlayerEquipState::Done);
  });
  When(SlotState::LocalGuestJoined, [this](Slot) { ReportReadyToPlay(); });
}

// ---- Helpers for the states

void LobbyStates::AwaitTenSeconds(Slot slot, PromiseType type) {
  model.CreateSlotTimerPromise(slot, type, DateTime::UtcNow() + TimeSpan::FromSeconds(10));
}

// The promise is created first, so it exists by the time an answer can arrive. It holds the same
// request that is executed.
void LobbyStates::Request(Slot slot, PromiseType type, Ref<RavorerRequest> request) {
  lobby.ExecuteRavorerRequest(model.CreateSlotRavorerRequestPromise(slot, type, request), request);
}

static Ref<RavorerRequest> ReportOf(MpPlayerEquipState state) {
  return New<SetPropertyRequest>(
      SetPropertyRequest::Target::LocalPlayer, SetPropertyRequest::Action::Update,
      NamedValues{{RavorerActor::kPropertyEquipping, MpPlayerEquipStateHelper::Encode(state)}}, true);
}
void LobbyStates::ReportEquipState(Slot slot, PromiseType type, MpPlayerEquipState state) {
  Request(slot, type, ReportOf(state));
}
// Passes an empty promise because no further state depends on the answer.
void LobbyStates::ReportReadyToPlay() {
  lobby.ExecuteRavorerRequest(LobbySlotPromiseArchetype(), ReportOf(MpPlayerEquipState::ReadyToPlay));
}

// Destroying the entity drops the player's info, game info and equip state in one step, so nothing
// of them reaches the next player. The new slot keeps the index, by which EnterSlotState looks it
// up.
void LobbyStates::Empty(Slot slot) {
  const SlotIndex index = slot.Slot().slotIndex;
  slot.Destroy();
  model.CreateEmptySlot(index, initialState);
}

void LobbyStates::OfferFriends(Slot slot) {
  // Friends who have a slot already, joined or just invited, are left out, so nobody is invited
  // twice.
  const auto& present = LobbyQuery::CurrentlySelectedUserIds.Many();
  for (const auto& friendData : ClientSession::Instance().friends) {
    if (std::ranges::find(present, friendData->userId) != present.end()) continue;
    model.CreateSlotAction(slot, ActionType::SelectFriend,
                           SelectFriendSlotAction{friendData->username, friendData->userId});
  }
  Offer(slot, ActionType::CancelSlotOperation);
  // Entering this state has removed the focus. Without setting it again, OfferFreeSlot would offer
  // another empty slot while the user chooses a friend.
  slot.SetComponent(SlotFocus{});
}

// Needs the SlotUserInfo that the SelectFriend action has set. Join is awaited before the request
// goes out, so an early event isn't missed. It is Join that moves the slot on; a failed request or
// ten seconds without Join empties the slot.
void LobbyStates::Invite(Slot slot) {
  const auto request = New<InviteRequest>();
  request->msg = invitation;
  request->actors = {slot.SlotUserInfo().userId};
  request->reserveSlot = true;
  Await(slot, PromiseType::Join, EventCode::Join);
  AwaitTenSeconds(slot, PromiseType::SettingUpTimer);
  Request(slot, PromiseType::InviteRequest, request);
}

// Needs the SlotRavorerGameInfo from OnJoin for the actor number, so only players who have joined
// can be removed this way. Either the Quit event or the completed request empties the slot.
void LobbyStates::Kick(Slot slot) {
  const auto request = New<KickPlayerRequest>();
  request->actorNr = slot.SlotRavorerGameInfo().actorNr;
  Await(slot, PromiseType::Quit, EventCode::Quit);
  // The player's state may still change before the removal takes effect.
  Await(slot, PromiseType::Activate, EventCode::Activate);
  model.CreateSlotPropertyChangedPromise(slot, MpPlayerEquipState::Done);
  model.CreateSlotPropertyChangedPromise(slot, MpPlayerEquipState::Started);
  // The slot still has its old state here, as EnterSlotState stores the new one after this
  // handler. For a player in Joined, FormerState is Joined, and a failed request returns the slot
  // there.
  slot.SetComponent(FormerState{slot.Slot().state});
  Request(slot, PromiseType::KickPlayerRequest, request);
}

// While a removal is pending, the player's progress is only noted. If Done arrives during Kicking,
// FormerState becomes Joined and the slot stays in Kicking; should the request fail, the slot goes
// to Joined and not to the outdated state from before.
void LobbyStates::Advance(Slot slot, SlotState state) {
  if (slot.Slot().state == SlotState::Kicking) return slot.SetComponent(FormerState{state});
  Move(slot, state);
}

// The promise holds the command, so GetActiveCommandPromise finds it and the lobby stays in
// SubCommand while it runs. Its completion leads to LocalGuestEquippingRequestDone.
void LobbyStates::OpenEquipment(Slot slot) {
  const auto equipment = TopEquipmentCommand::CreateWithoutZazUrazLink(&lobby);
  lobby.ExecuteCommand(
      model.CreateSlotCommandPromise(slot, PromiseType::LocalGuestEquippingEquippingCommand, equipment), equipment);
}

// Other failed requests count as completed, so that no slot waits forever.
void LobbyStates::OnRequestFailed(LobbySlotPromiseArchetype promise) {
  switch (promise.Type()) {
    // No player has joined through this request, so the slot can be emptied without a removal.
    case PromiseType::InviteRequest: return Move(promise.SlotArchetype(), SlotState::Initial);
    case PromiseType::KickPlayerRequest:
      // Kick has set FormerState before it sent the request, and Advance may have updated it
      // since.
      return Move(promise.SlotArchetype(), promise.SlotArchetype().GetComponent<FormerState>().state);
    default: model.CreateSlotPromiseCompleted(promise);
  }
}

// ---- Completed promises

void LobbyStates::AddCompletions() {
  // For completions whose next state doesn't depend on the event's data. The slot is taken from
  // the promise, so the move follows the player even if Renumber has changed the index.
  const auto moveTo = [this](PromiseType type, SlotState state) {
    slotPromiseCompletedHandler.AddHandler(type, [this, state](const Completed& completed) {
      Move(completed.slotPromiseArchetype.SlotArchetype(), state);
    });
  };
  moveTo(PromiseType::KickGuestPlayer, initialState);
  moveTo(PromiseType::Quit, initialState);
  moveTo(PromiseType::KickPlayerRequest, initialState);
  moveTo(PromiseType::LocalGuestEquippingSettingUpRequest, SlotState::LocalGuestEquippingSettingUp);
  moveTo(PromiseType::LocalGuestEquippingEquippingRequest, SlotState::LocalGuestEquippingEquipping);
  moveTo(PromiseType::LocalGuestEquippingDoneRequest, SlotState::LocalGuestJoined);
  moveTo(PromiseType::LocalGuestEquippingSettingUpTimer, SlotState::LocalGuestJoined);
  moveTo(PromiseType::LocalGuestEquippingEquippingCommand, SlotState::LocalGuestEquippingRequestDone);

  slotPromiseCompletedHandler.AddHandler(PromiseType::Join, [this](auto& completed) { OnJoin(completed); });
  slotPromiseCompletedHandler.AddHandler(PromiseType::Activate, [this](const Completed& completed) {
    const Slot slot = completed.slotPromiseArchetype.SlotArchetype();
    // The actor number is carried over because SetComponent replaces the whole component. Ready is
    // set even during Kicking, while Advance keeps the slot from leaving that state.
    slot.SetComponent(SlotRavorerGameInfo{slot.SlotRavorerGameInfo().actorNr, SlotRavorerGameInfo::StateType::Ready});
    Advance(slot, isGuest ? SlotState::GuestJoined : SlotState::EquippingSettingUp);
  });
  slotPromiseCompletedHandler.AddHandler(PromiseType::FirstTurn, [this](auto& completed) { OnFirstTurn(completed); });
  slotPromiseCompletedHandler.AddHandler(PromiseType::PropertyChanged,
                                         [this](auto& completed) { OnPropertyChanged(completed); });
  // A guest may take any time to set up, but an invitation that the server doesn't pass on times out.
  slotPromiseCompletedHandler.AddHandler(PromiseType::SettingUpTimer, [this](const Completed& completed) {
    const Slot slot = completed.slotPromiseArchetype.SlotArchetype();
    if (slot.Slot().state == SlotState::SendingInviteRequest) Move(slot, SlotState::Initial);
  });
}

// Takes the player's data from the event. At the host it replaces what SelectFriend had stored; at
// a guest it is the first the slot learns of its player. Both components are set before the move,
// as Watch and Kick rely on them. The state remains Invited until Activate arrives.
void LobbyStates::OnJoin(const Completed& completed) {
  const auto& join = *completed.slotPromiseCompletedArchetype.RavorerPromiseCompleted().baseEvent->As<JoinEvent>();
  const Slot slot = completed.slotPromiseArchetype.SlotArchetype();
  slot.SetComponent(SlotRavorerGameInfo{join.sourceActorNum, SlotRavorerGameInfo::StateType::Invited});
  slot.SetComponent(SlotUserInfo{join.username, join.userId});
  Move(slot, isGuest ? SlotState::GuestWaitingForInviteResult : SlotState::WaitingForInviteResult);
}

// The promise belongs to one slot, but the event may name the player of another. If the host's
// slot holds the promise and the event has actor number 3, the slot with actorNr 3 gets the mark.
void LobbyStates::OnFirstTurn(const Completed& completed) {
  const auto& turn = *completed.slotPromiseCompletedArchetype.RavorerPromiseCompleted().baseEvent->As<FirstTurnEvent>();
  const auto& slots = LobbyQuery::GetSlotByActorNum.Many(turn.actorNum);
  if (!slots.empty()) slots.front().SetComponent(FirstTurnSlot{});  // otherwise that player has left
}

void LobbyStates::OnPropertyChanged(const Completed& completed) {
  const auto& event =
      *completed.slotPromiseCompletedArchetype.RavorerPromiseCompleted().baseEvent->As<PropertyChangedEvent>();
  const auto promise = completed.slotPromiseArchetype;
  const Slot slot = promise.SlotArchetype();
  const auto equipping = event.data.find(RavorerActor::kPropertyEquipping);
  // Skips events about other properties, and those no newer than the version recorded for the
  // slot, so a late event can't set the player back.
  if (equipping == event.data.end() || event.revision <= slot.SlotEquippingProperty().version) return;
  const auto state = MpPlayerEquipStateHelper::Decode(equipping->second);
  // A slot can hold one promise for Started and one for Done, both with the same event code. If a
  // Started event completes both, the one for Done stops here and just the other moves the slot.
  if (state != promise.SlotPropertyChangedPromise().playerEquipState) return;
  if (state == MpPlayerEquipState::Started) Advance(slot, SlotState::EquippingEquipping);
  if (state == MpPlayerEquipState::Done) Advance(slot, SlotState::Joined);
}

// ---- User actions

void LobbyStates::AddUserActions() {
  // Passes the action's entity too, as SelectFriend needs the data stored on it; the others need
  // only the slot.
  const auto on = [this](ActionType type, std::function<void(Slot, LobbyEntity)> act) {
    userTriggeredSlotActionHandler.AddHandler(type, [act](const UserTriggeredSlotAction& triggered) {
      act(triggered.slotAction.slotArchetype, triggered.actionEntity);
    });
  };
  on(ActionType::GetFriends, [this](Slot slot, LobbyEntity) { Move(slot, SlotState::SelectFriendState); });
  on(ActionType::SelectFriend, [this](Slot slot, LobbyEntity action) {
    const auto& chosen = action.GetComponent<SelectFriendSlotAction>();
    // Stored on the slot before the move, because entering the next state destroys the action that
    // holds the choice, and Invite reads the user id from the slot.
    slot.SetComponent(SlotUserInfo{chosen.userName, chosen.userId});
    Move(slot, SlotState::SendingInviteRequest);
  });
  on(ActionType::CancelSlotOperation, [this](Slot slot, LobbyEntity) {
    // Game info exists from the Join event on. A player who has joined must be removed through the
    // server, whereas a slot that is still selecting a friend has nobody to remove and is emptied
    // at once.
    Move(slot, slot.HasSlotRavorerGameInfo() ? SlotState::Kicking : SlotState::Initial);
  });
  on(ActionType::DoneEquipping, [this](Slot slot, LobbyEntity) { Move(slot, SlotState::LocalGuestJoined); });
  on(ActionType::Equip, [this](Slot slot, LobbyEntity) { Move(slot, SlotState::LocalGuestEquippingRequestEquipping); });
}
