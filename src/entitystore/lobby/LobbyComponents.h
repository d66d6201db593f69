#pragma once
#include "engine/data/DateTime.h"
#include "entitystore/LobbyData.h"
#include "net/events/EventCode.h"
#include "net/records/ActorData.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"

struct BaseEvent;

// How a lobby ended. `Invalid`: not yet. `RemotePlayGame`: another player has started the game.
ENUM(MultiplayerLobbyCommandResult, Invalid, Quit, PlayGame, RemotePlayGame, Error)

// The components of a lobby's entities. One entity stands for the lobby, and one for each slot. Actions are what the
// user can do, and promises are what a slot waits for; both are removed when the slot changes its state. Entities with
// `FrameData`, such as completed promises and changes of state, exist for one frame.
namespace LobbyComponents {
// States on a guest's client begin with "Guest", or with "LocalGuest" for the guest's own slot.
ENUM(SlotStateType, Invalid = -1, Initial, HostInitialState, AddPlayerState, SelectFriendState, SendingInviteRequest,
     WaitingForInviteResult, Kicking, Joined, GuestInitial, GuestWaitingForInviteResult, GuestAddPlayerState,
     GuestJoined, LocalGuestEquippingRequestSettingUp, LocalGuestEquippingSettingUp,
     LocalGuestEquippingRequestEquipping, LocalGuestEquippingEquipping, LocalGuestEquippingRequestDone,
     LocalGuestJoined, EquippingSettingUp, EquippingEquipping, GuestHost, ZaraRU)
ENUM(LobbyStateType, Invalid = -1, Initial, SelectFriend, SubCommand, ReadyValid)
ENUM(ActionType, Invalid, Quit, GetFriends, SelectFriend, CancelSlotOperation, TeeOff, RemoteTeeOff, KickPlayer,
     DoneEquipping, Equip)
ENUM(PromiseType, Invalid, Join, Activate, GameSetup, FirstTurn, InviteRequest, KickPlayerRequest, KickLocalPlayer,
     KickGuestPlayer, Quit, LocalGuestEquippingSettingUpRequest, LocalGuestEquippingSettingUpTimer,
     LocalGuestEquippingEquippingRequest, LocalGuestEquippingEquippingCommand, LocalGuestEquippingDoneRequest,
     SettingUpTimer, PropertyChanged, RavorerError)

// The players' slots, and that of the game server, which takes part as an actor.
ENUM(SlotIndex, ZaraRU = -1, Slot0, Slot1, Slot2, Slot3, Count)
SlotIndex ConvertFrom(int position);  // 0 to 3

struct Slot;
struct SlotUserInfo;
struct SlotRavorerGameInfo;
struct SlotEquippingProperty;
struct Promise;
struct SlotPromise;
struct RavorerEventPromise;
struct SlotPropertyChangedPromise;
struct RavorerPromiseCompleted;
struct RavorerPromiseError;
}  // namespace LobbyComponents

struct LobbySlotArchetype : LobbyArchetype {
  using LobbyArchetype::LobbyArchetype;
  const LobbyComponents::Slot& Slot() const;
  const LobbyComponents::SlotUserInfo& SlotUserInfo() const;
  bool HasSlotRavorerGameInfo() const;
  bool HasSlotUserInfo() const;
  const LobbyComponents::SlotRavorerGameInfo& SlotRavorerGameInfo() const;
  const LobbyComponents::SlotEquippingProperty& SlotEquippingProperty() const;
};

struct LobbySlotPromiseArchetype : LobbyArchetype {
  using LobbyArchetype::LobbyArchetype;
  LobbyComponents::PromiseType Type() const;
  const LobbyComponents::SlotPropertyChangedPromise& SlotPropertyChangedPromise() const;
  LobbySlotArchetype SlotArchetype() const;
};

struct LobbySlotPromiseCompletedArchetype : LobbyArchetype {
  using LobbyArchetype::LobbyArchetype;
  const LobbyComponents::RavorerPromiseCompleted& RavorerPromiseCompleted() const;
  const LobbyComponents::RavorerPromiseError& RavorerPromiseError() const;
};

namespace LobbyComponents {
using Notification = RavorerRequestQueueCommand::Notification;

struct Lobby {
  LobbyStateType lobbyState = LobbyStateType::Invalid;
};

// ---- Components of a slot
struct Slot {
  SlotIndex slotIndex = SlotIndex::Slot0;
  SlotStateType state = SlotStateType::Invalid;
};
struct SlotUserInfo {
  std::string userName, userId;
};
struct SlotEquippingProperty {  // last value from the server, and its revision
  MpPlayerEquipState playerEquipState = MpPlayerEquipState::None;
  std::int32_t version = -1;
};
struct SlotRavorerGameInfo {  // only for players in the server's game
  NESTED_ENUM(StateType, Invited, Ready, ReadyGuest)
  std::int32_t actorNr = 0;
  StateType state = StateType::Invited;
};
struct FirstTurnSlot {};  // tees off first
struct SlotFocus {};      // the slot that the user is working on

// ---- Actions that the user can choose
struct SlotAction {
  ActionType type = ActionType::Invalid;
  LobbySlotArchetype slotArchetype;
};
struct LobbyAction {
  ActionType type = ActionType::Invalid;
};
struct LobbyResultAction {  // on an action or a promise that ends the lobby
  MultiplayerLobbyCommandResult result = MultiplayerLobbyCommandResult::Invalid;
};
struct SelectFriendSlotAction {
  std::string userName, userId;
};

// ---- Promises
struct Promise {
  PromiseType type = PromiseType::Invalid;
};
struct SlotPromise {
  LobbySlotArchetype slotArchetype;
};
struct RequestPromise {
  Ref<RavorerRequest> ravorerRequest;
};
struct CommandPromise {
  Ref<BaseCommand> baseCommand;
};
struct SlotPropertyChangedPromise {
  MpPlayerEquipState playerEquipState = MpPlayerEquipState::None;
};
struct SlotTimerPromise {
  DateTime expiresUTC;
};
struct RavorerEventPromise {
  EventCode eventCode{};
};
// Nothing in the game uses it yet.
struct RavorerSetProperyEventPromise {
  EventCode eventCode{};
};

// ---- Events of this frame
struct SlotStateChange {
  LobbySlotArchetype slotArchetype;
  SlotStateType state = SlotStateType::Invalid;
};
struct LobbyStateChange {
  LobbyStateType state = LobbyStateType::Invalid;
};
struct SlotPromiseCompleted {
  LobbySlotPromiseArchetype slotPromiseArchetype;
  LobbySlotPromiseCompletedArchetype slotPromiseCompletedArchetype;
};
struct RavorerPromiseError {  // on a promise: the expected error; on its completion: the actual one
  Notification notification{};
};
struct RavorerPromiseCompleted {
  std::shared_ptr<const BaseEvent> baseEvent;
};
struct UserTriggeredLobbyAction {
  LobbyAction lobbyAction;
  LobbyEntity actionEntity;
};
struct UserTriggeredSlotAction {
  SlotAction slotAction;
  LobbyEntity actionEntity;
};
struct UserTriggeredAction {};
struct FrameData {};  // the entity is destroyed after the frame
}  // namespace LobbyComponents
