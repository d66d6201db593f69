/*
 * Declares the queries through which the lobby's logic reads its entities, all defined in
 * LobbyQuery.cpp. A query's second type is the parameter that the caller passes when it runs the
 * query, and without one the query takes no argument. Results are either slots or single values,
 * or rows that hold the component. An entity can be destroyed while its reference is still held,
 * so callers that change entities check Exist() before they go on.
 */
#pragma once
#include "entitystore/Query.h"
#include "entitystore/lobby/LobbyComponents.h"

namespace LobbyQuery {
using namespace LobbyComponents;
// For queries that return a component along with its entity rather than a converted value.
template <class T, class Parameter = NoParameter>
using Rows = Query<LobbySelectResult<T>, Parameter>;

extern const Query<LobbySlotArchetype, SlotIndex> GetSlotByIndex;
extern const Query<LobbySlotArchetype, int> GetSlotByActorNum;
// Gives Slot rows, unlike the two queries above, which give the archetype.
extern const Rows<Slot, std::string> GetSlotByUserId;

extern const Query<LobbySlotArchetype> GetOrderedSlots;
extern const Query<LobbySlotArchetype, SlotStateType> GetOrderedSlotsInState;
extern const Query<LobbySlotArchetype, SlotStateType> GetOrderedSlotsNotInState;

extern const Query<LobbySlotArchetype> SlotInSelectFriendState;
extern const Query<SlotIndex> GetLobbySelectFriendStateSlotIndex;
extern const Rows<SlotFocus> GetSlotFocus;

// Includes friends who are only invited, so OfferFriends doesn't offer them a second time.
extern const Query<std::string> CurrentlySelectedUserIds;
extern const Query<LobbySlotArchetype> GetSlotArchetypeWithRavorerGameInfo;
extern const Rows<FirstTurnSlot> GetFirstTurnSlot;
extern const Query<LobbySlotArchetype> GetSlotArchetypeWithFirstTurnInfo;

extern const Rows<SlotPromise> GetSlotPromise;
extern const Rows<SlotPromise, SlotIndex> GetSlotPromiseBySlotIndex;
extern const Rows<SlotTimerPromise, SlotIndex> GetSlotTimerPromiseBySlotIndex;

extern const Rows<SlotPromise, EventCode> GetSlotPromiseByEventCode;

// A query takes one parameter, so the two values to match are combined here.
struct SlotPromiseError {
  SlotIndex slotIndex = SlotIndex::Slot0;
  Notification notification{};
};
extern const Rows<SlotPromise, SlotPromiseError> GetSlotRavorerErrorPromiseBySlotIndex;

// The parameter is the present time in UTC, as the timers store their end in UTC.
extern const Rows<SlotPromise, DateTime> GetExpiredSlotPromiseByDateTime;
// While this has a row, ChangeLobbyState keeps the lobby in SubCommand.
extern const Rows<CommandPromise> GetActiveCommandPromise;

extern const Rows<SlotPromiseCompleted> GetSlotPromiseCompleted;
extern const Rows<SlotPromiseCompleted> GetSlotPromiseError;

// Slots whose player has joined the server's game, and isn't waiting for anything
extern const Query<LobbySlotArchetype> GetReadyForGameSlot;
// Empty slots without an invitation
extern const Query<LobbySlotArchetype> GetSortedIdleSlot;

extern const Rows<LobbyAction> GetLobbyAction;
extern const Rows<LobbyAction> LobbyTeeOffAction;
extern const Rows<LobbyAction> LobbyQuitAction;

extern const Rows<SlotAction, SlotIndex> GetSlotActionBySlotIndex;
extern const Rows<SlotAction, SlotIndex> CancelSlotOperationAction;
extern const Rows<SlotAction, SlotIndex> SlotGetFriendsAction;
extern const Rows<SlotAction, SlotIndex> SlotDoneEquippingAction;
extern const Rows<SlotAction, SlotIndex> SlotEquipAction;
extern const Rows<LobbyComponents::SelectFriendSlotAction, SlotIndex> SelectFriendSlotAction;

// Leaves out triggers whose action has been destroyed since.
extern const Rows<UserTriggeredSlotAction> GetUserTriggeredSlotAction;

extern const Rows<Lobby> GetLobby;
extern const Query<LobbyStateType> GetLobbyState;
extern const Rows<SlotStateChange> GetSlotStateChange;
extern const Rows<LobbyStateChange> GetLobbyStateChange;
extern const Rows<FrameData> GetFrameData;

// Has a row once a triggered action or a completed promise carries a result for the lobby.
extern const Rows<LobbyResultAction> GetLobbyResult;
}  // namespace LobbyQuery
