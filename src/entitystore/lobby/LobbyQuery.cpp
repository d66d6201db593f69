/*
 * Defines the lobby's queries as constants that select, filter, join and sort the component
 * tables. Joins use `In` and `NotIn` with another query: without a key they compare the row's own
 * entity, and with ItsSlot they compare the slot that the row refers to. The static queries are
 * the inner parts of such joins, so they stand before the queries that use them. A parameter such
 * as a slot index is handed on to the inner query, and the predicates at the top are shared so
 * that related queries agree on what they match.
 */
#include "entitystore/lobby/LobbyQuery.h"

#include "core/commands/BaseCommand.h"

namespace LobbyQuery {
// ---- Predicates

template <auto value>
constexpr auto HasType = [](const auto& row) { return row.selectedComponent.type == value; };
// Queries that count, order or renumber slots use this, so the slot with the index ZaraRU never
// takes part in them.
constexpr auto IsPlayerSlot = [](const auto& row) { return row.selectedComponent.slotIndex != SlotIndex::ZaraRU; };
constexpr auto HasIndex = [](const auto& row, SlotIndex index) { return row.selectedComponent.slotIndex == index; };
constexpr auto BySlotIndex = [](const auto& a, const auto& b) {
  return a.selectedComponent.slotIndex < b.selectedComponent.slotIndex;
};
// The slot that an action or a promise belongs to
constexpr auto ItsSlot = [](const auto& row) { return row.selectedComponent.slotArchetype.lobbyEntity; };

// ---- Slots

static const auto getSlotRefByIndex = FromComponentTable<Slot, SlotIndex>().Where(HasIndex).Select(TheEntity);
const auto GetSlotByIndex = FromComponentTable<Slot, SlotIndex>().Where(HasIndex).Select(As<LobbySlotArchetype>);
// Matches only slots that have a SlotRavorerGameInfo, so a friend who was chosen but hasn't joined
// yet isn't found.
const auto GetSlotByActorNum =
    FromComponentTable<SlotRavorerGameInfo, int>()
        .Where([](const auto& row, int actor) { return row.selectedComponent.actorNr == actor; })
        .Select(As<LobbySlotArchetype>);
static const auto getSlotByUserId =
    FromComponentTable<SlotUserInfo, std::string>()
        .Where([](const auto& row, const std::string& id) { return row.selectedComponent.userId == id; })
        .Select(TheEntity);
// The user id is in SlotUserInfo, but the caller gets the Slot component of the same entity, hence
// the join by entity.
const auto GetSlotByUserId = FromComponentTable<Slot, std::string>().In(getSlotByUserId);

const auto GetOrderedSlots =
    FromComponentTable<Slot>().Where(IsPlayerSlot).Sort(BySlotIndex).Select(As<LobbySlotArchetype>);
// Together with GetOrderedSlotsNotInState this splits the player slots into two lists without
// overlap. Renumber joins both again, so a condition added to just one of them would make slots
// drop out of the numbering.
const auto GetOrderedSlotsInState =
    FromComponentTable<Slot, SlotStateType>()
        .Where(IsPlayerSlot)
        .Where([](const auto& row, SlotStateType state) { return row.selectedComponent.state == state; })
        .Sort(BySlotIndex)
        .Select(As<LobbySlotArchetype>);
const auto GetOrderedSlotsNotInState =
    FromComponentTable<Slot, SlotStateType>()
        .Where(IsPlayerSlot)
        .Where([](const auto& row, SlotStateType state) { return row.selectedComponent.state != state; })
        .Sort(BySlotIndex)
        .Select(As<LobbySlotArchetype>);

constexpr auto IsSelectingFriend = [](const auto& row) {
  return row.selectedComponent.state == SlotStateType::SelectFriendState;
};
const auto SlotInSelectFriendState = FromComponentTable<Slot>().Where(IsSelectingFriend).Select(As<LobbySlotArchetype>);
const auto GetLobbySelectFriendStateSlotIndex =
    FromComponentTable<Slot>().Where(IsSelectingFriend).Select([](const auto& row) {
      return row.selectedComponent.slotIndex;
    });
const auto GetSlotFocus = FromComponentTable<SlotFocus>();

// Select comes before Where here, so the filter gets the plain id and not a row.
const auto CurrentlySelectedUserIds = FromComponentTable<SlotUserInfo>()
                                          .Select([](const auto& row) { return row.selectedComponent.userId; })
                                          .Where([](const std::string& id) { return id != "ZaraRU"; });
const auto GetSlotArchetypeWithRavorerGameInfo =
    FromComponentTable<SlotRavorerGameInfo>().Select(As<LobbySlotArchetype>);
const auto GetFirstTurnSlot = FromComponentTable<FirstTurnSlot>();
const auto GetSlotArchetypeWithFirstTurnInfo = FromComponentTable<FirstTurnSlot>().Select(As<LobbySlotArchetype>);

// ---- Promises

const auto GetSlotPromise = FromComponentTable<SlotPromise>();
// Goes from the index to the slot's entity, then to the promises that refer to it. A slot can have
// several promises, for example Quit, SettingUpTimer and two for PropertyChanged while its player
// sets up.
const auto GetSlotPromiseBySlotIndex = FromComponentTable<SlotPromise, SlotIndex>().In(getSlotRefByIndex, ItsSlot);
// The same join, but it gives the promises' entities, because a SlotTimerPromise sits on the
// promise's entity and has no slot of its own to join by.
static const auto getSlotPromiseEntityBySlotIndex =
    FromComponentTable<SlotPromise, SlotIndex>().In(getSlotRefByIndex, ItsSlot).Select(TheEntity);
const auto GetSlotTimerPromiseBySlotIndex =
    FromComponentTable<SlotTimerPromise, SlotIndex>().In(getSlotPromiseEntityBySlotIndex);

// The event code and the slot are in two components of one promise entity, so the code is matched
// here and the SlotPromise row is then fetched by entity.
static const auto getRavorerEventPromiseByEventCode =
    FromComponentTable<RavorerEventPromise, EventCode>()
        .Where([](const auto& row, EventCode code) { return row.selectedComponent.eventCode == code; })
        .Select(TheEntity);
const auto GetSlotPromiseByEventCode =
    FromComponentTable<SlotPromise, EventCode>().In(getRavorerEventPromiseByEventCode);

static const auto getRavorerPromiseErrorByNotification =
    FromComponentTable<RavorerPromiseError, Notification>()
        .Where([](const auto& row, Notification code) { return row.selectedComponent.notification == code; })
        .Select(TheEntity);
// Both conditions must hold, and each takes its own part of the parameter. For {Slot1,
// ActorSessionKicked}, the first keeps the promises of the slot with index Slot1, and the second
// keeps those of them that wait for ActorSessionKicked.
const auto GetSlotRavorerErrorPromiseBySlotIndex =
    FromComponentTable<SlotPromise, SlotPromiseError>()
        .In(getSlotRefByIndex, ItsSlot, [](const SlotPromiseError& error) { return error.slotIndex; })
        .In(getRavorerPromiseErrorByNotification, TheEntity,
            [](const SlotPromiseError& error) { return error.notification; });

// The comparison is strict: a timer for 12:00:10 isn't expired at exactly 12:00:10, only after it.
static const auto getExpiredSlotTimerPromiseByDateTime =
    FromComponentTable<SlotTimerPromise, DateTime>()
        .Where([](const auto& row, const DateTime& now) { return row.selectedComponent.expiresUTC < now; })
        .Select(TheEntity);
const auto GetExpiredSlotPromiseByDateTime =
    FromComponentTable<SlotPromise, DateTime>().In(getExpiredSlotTimerPromiseByDateTime);
// Whether a command runs is known by the command and not by a component, so it has to be asked
// when the query is used. A promise whose command is null or has ended doesn't match, even while
// its entity still exists.
const auto GetActiveCommandPromise = FromComponentTable<CommandPromise>().WhereNow([](const auto& row) {
  return row.selectedComponent.baseCommand && row.selectedComponent.baseCommand->IsRunning();
});

// Entering a state destroys the slot's former promises. If two promises of a slot are completed
// together and the first one's state change is entered, the second completion refers to a promise
// that is gone, and must not move the slot again.
constexpr auto IsStillAwaited = [](const auto& row) { return row.selectedComponent.slotPromiseArchetype.Exist(); };
const auto GetSlotPromiseCompleted = FromComponentTable<SlotPromiseCompleted>().Where(IsStillAwaited);
const auto GetSlotPromiseError = FromComponentTable<SlotPromiseCompleted>().Where(IsStillAwaited);

// ---- Ready and idle slots

static const auto _getSlotRavorerGameInfoInReadyState =
    FromComponentTable<SlotRavorerGameInfo>()
        .Where([](const auto& row) { return row.selectedComponent.state == SlotRavorerGameInfo::StateType::Ready; })
        .Select(TheEntity);
static const auto _getSlotUserInfo = FromComponentTable<SlotUserInfo>().Select(TheEntity);
// Gives slots and not promises, so that the queries below can test a slot's own entity against it.
static const auto _getSlotPromiseRef = FromComponentTable<SlotPromise>().Select(ItsSlot);
// Every player's slot has promises for leaving and being removed, so these don't keep a slot from being ready.
static const auto _getQuitPromiseRef = FromComponentTable<Promise>()
                                           .Where([](const auto& row) {
                                             // A new promise type that a ready slot may hold has
                                             // to be added here. Otherwise GetReadyForGameSlot
                                             // drops that slot, and the host can't start.
                                             const PromiseType type = row.selectedComponent.type;
                                             return type == PromiseType::Quit || type == PromiseType::KickLocalPlayer ||
                                                    type == PromiseType::KickGuestPlayer ||
                                                    type == PromiseType::RavorerError;
                                           })
                                           .Select(TheEntity);
static const auto _getSlotPromiseRefExceptQuit =
    FromComponentTable<SlotPromise>().NotIn(_getQuitPromiseRef).Select(ItsSlot);

// A slot in state Joined holds only promises of the excepted types, so it passes. One in
// EquippingSettingUp also waits for PropertyChanged and a timer, so it fails although its player
// is already marked Ready.
const auto GetReadyForGameSlot = FromComponentTable<Slot>()
                                     .Where(IsPlayerSlot)
                                     .In(_getSlotRavorerGameInfoInReadyState)
                                     .NotIn(_getSlotPromiseRefExceptQuit)
                                     .Select(As<LobbySlotArchetype>);
// Here any promise excludes the slot. The host's AddPlayerState creates none, so the slot that is
// offered for the next friend still counts as idle and doesn't block the start.
const auto GetSortedIdleSlot = FromComponentTable<Slot>()
                                   .Where(IsPlayerSlot)
                                   .NotIn(_getSlotUserInfo)
                                   .NotIn(_getSlotPromiseRef)
                                   .Sort(BySlotIndex)
                                   .Select(As<LobbySlotArchetype>);

// ---- Actions

const auto GetLobbyAction = FromComponentTable<LobbyAction>();
const auto LobbyTeeOffAction = FromComponentTable<LobbyAction>().Where(HasType<ActionType::TeeOff>);
const auto LobbyQuitAction = FromComponentTable<LobbyAction>().Where(HasType<ActionType::Quit>);

const auto GetSlotActionBySlotIndex = FromComponentTable<SlotAction, SlotIndex>().In(getSlotRefByIndex, ItsSlot);
// Filters by type as well as slot, so the result is empty when the slot's present state doesn't
// offer that action.
template <ActionType type>
static auto BuildSlotActionQuery() {
  return FromComponentTable<SlotAction, SlotIndex>().Where(HasType<type>).In(getSlotRefByIndex, ItsSlot);
}
const auto CancelSlotOperationAction = BuildSlotActionQuery<ActionType::CancelSlotOperation>();
const auto SlotGetFriendsAction = BuildSlotActionQuery<ActionType::GetFriends>();
const auto SlotDoneEquippingAction = BuildSlotActionQuery<ActionType::DoneEquipping>();
const auto SlotEquipAction = BuildSlotActionQuery<ActionType::Equip>();
// The friend's name and id are in a second component on the action's entity. The inner query finds
// the slot's SelectFriend actions, one for each friend offered, and this fetches their data.
const auto SelectFriendSlotAction = FromComponentTable<LobbyComponents::SelectFriendSlotAction, SlotIndex>().In(
    BuildSlotActionQuery<ActionType::SelectFriend>().Select(TheEntity));

// Actions are destroyed when their slot or the lobby enters another state, so a trigger for an
// action that has gone meanwhile has no effect.
constexpr auto IsStillOffered = [](const auto& row) { return row.selectedComponent.actionEntity.Exist(); };
const auto GetUserTriggeredSlotAction = FromComponentTable<UserTriggeredSlotAction>().Where(IsStillOffered);

// ---- The lobby

const auto GetLobby = FromComponentTable<Lobby>();
const auto GetLobbyState =
    FromComponentTable<Lobby>().Select([](const auto& row) { return row.selectedComponent.lobbyState; });
const auto GetSlotStateChange = FromComponentTable<SlotStateChange>();
const auto GetLobbyStateChange = FromComponentTable<LobbyStateChange>();
const auto GetFrameData = FromComponentTable<FrameData>();

// The lobby can end by an action that the user has triggered, or by a completed promise.
static const auto _getLobbyEventRef =
    FromComponentTable<UserTriggeredLobbyAction>()
        .Where(IsStillOffered)
        .Select([](const auto& row) { return row.selectedComponent.actionEntity; })
        .Union(FromComponentTable<SlotPromiseCompleted>().Where(IsStillAwaited).Select([](const auto& row) {
          return row.selectedComponent.slotPromiseArchetype.lobbyEntity;
        }));
// Only entities with a LobbyResultAction remain, so triggered actions and completed promises
// without a result leave the lobby open.
const auto GetLobbyResult = FromComponentTable<LobbyResultAction>().In(_getLobbyEventRef);
}  // namespace LobbyQuery
