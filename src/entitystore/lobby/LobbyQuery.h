#pragma once
#include "core/commands/BaseCommand.h"
#include "entitystore/Query.h"
#include "entitystore/lobby/LobbyComponents.h"

// What is asked about a lobby. Names that begin with a small letter only help others.
namespace LobbyQuery {
using namespace LobbyComponents;

// ---- How rows are judged

template <auto value>
inline constexpr auto HasType = [](const auto& row) { return row.selectedComponent.type == value; };
inline constexpr auto IsPlayerSlot = [](const auto& row) {
  return row.selectedComponent.slotIndex != SlotIndex::ZaraRU;
};
inline constexpr auto HasIndex = [](const auto& row, SlotIndex index) {
  return row.selectedComponent.slotIndex == index;
};
inline constexpr auto BySlotIndex = [](const auto& a, const auto& b) {
  return a.selectedComponent.slotIndex < b.selectedComponent.slotIndex;
};
// The slot that an action or a promise belongs to
inline constexpr auto ItsSlot = [](const auto& row) { return row.selectedComponent.slotArchetype.lobbyEntity; };

// ---- Slots

inline const auto getSlotRefByIndex = FromComponentTable<Slot, SlotIndex>().Where(HasIndex).Select(TheEntity);
inline const auto GetSlotByIndex = FromComponentTable<Slot, SlotIndex>().Where(HasIndex).Select(As<LobbySlotArchetype>);
inline const auto GetSlotByActorNum =
    FromComponentTable<SlotRavorerGameInfo, int>()
        .Where([](const auto& row, int actor) { return row.selectedComponent.actorNr == actor; })
        .Select(As<LobbySlotArchetype>);
inline const auto getSlotByUserId =
    FromComponentTable<SlotUserInfo, std::string>()
        .Where([](const auto& row, const std::string& id) { return row.selectedComponent.userId == id; })
        .Select(TheEntity);
inline const auto GetSlotByUserId = FromComponentTable<Slot, std::string>().In(getSlotByUserId);

// From the lowest index up
inline const auto GetOrderedSlots =
    FromComponentTable<Slot>().Where(IsPlayerSlot).Sort(BySlotIndex).Select(As<LobbySlotArchetype>);
inline const auto GetOrderedSlotsInState =
    FromComponentTable<Slot, SlotStateType>()
        .Where(IsPlayerSlot)
        .Where([](const auto& row, SlotStateType state) { return row.selectedComponent.state == state; })
        .Sort(BySlotIndex)
        .Select(As<LobbySlotArchetype>);
inline const auto GetOrderedSlotsNotInState =
    FromComponentTable<Slot, SlotStateType>()
        .Where(IsPlayerSlot)
        .Where([](const auto& row, SlotStateType state) { return row.selectedComponent.state != state; })
        .Sort(BySlotIndex)
        .Select(As<LobbySlotArchetype>);

inline constexpr auto IsSelectingFriend = [](const auto& row) {
  return row.selectedComponent.state == SlotStateType::SelectFriendState;
};
inline const auto SlotInSelectFriendState =
    FromComponentTable<Slot>().Where(IsSelectingFriend).Select(As<LobbySlotArchetype>);
inline const auto GetLobbySelectFriendStateSlotIndex =
    FromComponentTable<Slot>().Where(IsSelectingFriend).Select([](const auto& row) {
      return row.selectedComponent.slotIndex;
    });
inline const auto GetSlotFocus = FromComponentTable<SlotFocus>();

inline const auto CurrentlySelectedUserIds = FromComponentTable<SlotUserInfo>()
                                                 .Select([](const auto& row) { return row.selectedComponent.userId; })
                                                 .Where([](const std::string& id) { return id != "ZaraRU"; });
inline const auto GetSlotArchetypeWithRavorerGameInfo =
    FromComponentTable<SlotRavorerGameInfo>().Select(As<LobbySlotArchetype>);
inline const auto GetFirstTurnSlot = FromComponentTable<FirstTurnSlot>();
inline const auto GetSlotArchetypeWithFirstTurnInfo =
    FromComponentTable<FirstTurnSlot>().Select(As<LobbySlotArchetype>);

// ---- Promises

inline const auto GetSlotPromise = FromComponentTable<SlotPromise>();
inline const auto GetSlotPromiseBySlotIndex =
    FromComponentTable<SlotPromise, SlotIndex>().In(getSlotRefByIndex, ItsSlot);
inline const auto getSlotPromiseEntityBySlotIndex =
    FromComponentTable<SlotPromise, SlotIndex>().In(getSlotRefByIndex, ItsSlot).Select(TheEntity);
inline const auto GetSlotTimerPromiseBySlotIndex =
    FromComponentTable<SlotTimerPromise, SlotIndex>().In(getSlotPromiseEntityBySlotIndex);

inline const auto getRavorerEventPromiseByEventCode =
    FromComponentTable<RavorerEventPromise, EventCode>()
        .Where([](const auto& row, EventCode code) { return row.selectedComponent.eventCode == code; })
        .Select(TheEntity);
inline const auto GetSlotPromiseByEventCode =
    FromComponentTable<SlotPromise, EventCode>().In(getRavorerEventPromiseByEventCode);

inline const auto getRavorerPromiseErrorByNotification =
    FromComponentTable<RavorerPromiseError, Notification>()
        .Where([](const auto& row, Notification code) { return row.selectedComponent.notification == code; })
        .Select(TheEntity);
struct SlotPromiseError {
  SlotIndex slotIndex = SlotIndex::Slot0;
  Notification notification{};
};
inline const auto GetSlotRavorerErrorPromiseBySlotIndex =
    FromComponentTable<SlotPromise, SlotPromiseError>()
        .In(getSlotRefByIndex, ItsSlot, [](const SlotPromiseError& error) { return error.slotIndex; })
        .In(getRavorerPromiseErrorByNotification, TheEntity,
            [](const SlotPromiseError& error) { return error.notification; });

inline const auto getExpiredSlotTimerPromiseByDateTime =
    FromComponentTable<SlotTimerPromise, DateTime>()
        .Where([](const auto& row, const DateTime& now) { return row.selectedComponent.expiresUTC < now; })
        .Select(TheEntity);
inline const auto GetExpiredSlotPromiseByDateTime =
    FromComponentTable<SlotPromise, DateTime>().In(getExpiredSlotTimerPromiseByDateTime);
inline const auto GetActiveCommandPromise = FromComponentTable<CommandPromise>().WhereNow([](const auto& row) {
  return row.selectedComponent.baseCommand && row.selectedComponent.baseCommand->IsRunning();
});

inline constexpr auto IsStillAwaited = [](const auto& row) {
  return row.selectedComponent.slotPromiseArchetype.Exist();
};
inline const auto GetSlotPromiseCompleted = FromComponentTable<SlotPromiseCompleted>().Where(IsStillAwaited);
inline const auto GetSlotPromiseError = FromComponentTable<SlotPromiseCompleted>().Where(IsStillAwaited);

// ---- Which slots can play

inline const auto _getSlotRavorerGameInfoInReadyState =
    FromComponentTable<SlotRavorerGameInfo>()
        .Where([](const auto& row) { return row.selectedComponent.state == SlotRavorerGameInfo::StateType::Ready; })
        .Select(TheEntity);
inline const auto _getSlotUserInfo = FromComponentTable<SlotUserInfo>().Select(TheEntity);
inline const auto _getSlotPromiseRef = FromComponentTable<SlotPromise>().Select(ItsSlot);
// Every player's slot waits for the player to leave or to be removed. That alone keeps nobody from playing.
inline const auto _getQuitPromiseRef = FromComponentTable<Promise>()
                                           .Where([](const auto& row) {
                                             const PromiseType type = row.selectedComponent.type;
                                             return type == PromiseType::Quit || type == PromiseType::KickLocalPlayer ||
                                                    type == PromiseType::KickGuestPlayer ||
                                                    type == PromiseType::RavorerError;
                                           })
                                           .Select(TheEntity);
inline const auto _getSlotPromiseRefExceptQuit =
    FromComponentTable<SlotPromise>().NotIn(_getQuitPromiseRef).Select(ItsSlot);

// A player whom the server's game knows, and who has nothing left to do
inline const auto GetReadyForGameSlot = FromComponentTable<Slot>()
                                            .Where(IsPlayerSlot)
                                            .In(_getSlotRavorerGameInfoInReadyState)
                                            .NotIn(_getSlotPromiseRefExceptQuit)
                                            .Select(As<LobbySlotArchetype>);
// Nobody, and nobody expected
inline const auto GetSortedIdleSlot = FromComponentTable<Slot>()
                                          .Where(IsPlayerSlot)
                                          .NotIn(_getSlotUserInfo)
                                          .NotIn(_getSlotPromiseRef)
                                          .Sort(BySlotIndex)
                                          .Select(As<LobbySlotArchetype>);

// ---- What the user can do

inline const auto GetLobbyAction = FromComponentTable<LobbyAction>();
inline const auto LobbyTeeOffAction = FromComponentTable<LobbyAction>().Where(HasType<ActionType::TeeOff>);
inline const auto LobbyQuitAction = FromComponentTable<LobbyAction>().Where(HasType<ActionType::Quit>);

inline const auto GetSlotActionBySlotIndex = FromComponentTable<SlotAction, SlotIndex>().In(getSlotRefByIndex, ItsSlot);
template <ActionType type>
auto BuildSlotActionQuery() {
  return FromComponentTable<SlotAction, SlotIndex>().Where(HasType<type>).In(getSlotRefByIndex, ItsSlot);
}
inline const auto CancelSlotOperationAction = BuildSlotActionQuery<ActionType::CancelSlotOperation>();
inline const auto SlotGetFriendsAction = BuildSlotActionQuery<ActionType::GetFriends>();
inline const auto SlotDoneEquippingAction = BuildSlotActionQuery<ActionType::DoneEquipping>();
inline const auto SlotEquipAction = BuildSlotActionQuery<ActionType::Equip>();
inline const auto SelectFriendSlotAction = FromComponentTable<LobbyComponents::SelectFriendSlotAction, SlotIndex>().In(
    BuildSlotActionQuery<ActionType::SelectFriend>().Select(TheEntity));

inline constexpr auto IsStillOffered = [](const auto& row) { return row.selectedComponent.actionEntity.Exist(); };
inline const auto GetUserTriggeredSlotAction = FromComponentTable<UserTriggeredSlotAction>().Where(IsStillOffered);

// ---- The lobby

inline const auto GetLobby = FromComponentTable<Lobby>();
inline const auto GetLobbyState =
    FromComponentTable<Lobby>().Select([](const auto& row) { return row.selectedComponent.lobbyState; });
inline const auto GetSlotStateChange = FromComponentTable<SlotStateChange>();
inline const auto GetLobbyStateChange = FromComponentTable<LobbyStateChange>();
inline const auto GetFrameData = FromComponentTable<FrameData>();

// How the lobby ends: by an action that the user has triggered, or a promise that has come true
inline const auto _getLobbyEventRef =
    FromComponentTable<UserTriggeredLobbyAction>()
        .Where(IsStillOffered)
        .Select([](const auto& row) { return row.selectedComponent.actionEntity; })
        .Union(FromComponentTable<SlotPromiseCompleted>().Where(IsStillAwaited).Select([](const auto& row) {
          return row.selectedComponent.slotPromiseArchetype.lobbyEntity;
        }));
inline const auto GetLobbyResult = FromComponentTable<LobbyResultAction>().In(_getLobbyEventRef);
}  // namespace LobbyQuery
