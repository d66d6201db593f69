#pragma once
#include "engine/data/DateTime.h"
#include "entitystore/LobbyData.h"
#include "net/events/EventCode.h"
#include "net/records/ActorData.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"

struct BaseEvent;

// How a lobby ended: not yet, left by the player, with a game that the player or somebody else has started, or badly.
ENUM(MultiplayerLobbyCommandResult, Invalid, Quit, PlayGame, RemotePlayGame, Error)

// What the entities of a lobby are made of. There is one for the lobby, and one for each slot. Actions are what the
// user can do, and go with the next state of their slot. Promises are what a slot waits for, until its next state, too.
// Completions, changes of state and what the user has triggered last one frame, as everything that has `FrameData`.
namespace LobbyComponents {
// States of a guest's client begin with "Guest", those of the player's own place there with "LocalGuest".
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

// The players' places, and that of the game server, which takes part as an actor of its own.
ENUM(SlotIndex, ZaraRU = -1, Slot0, Slot1, Slot2, Slot3, Count)
SlotIndex ConvertFrom(int position);  // of a player's place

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

// ---- Of a slot
struct Slot {
  SlotIndex slotIndex = SlotIndex::Slot0;
  SlotStateType state = SlotStateType::Invalid;
};
struct SlotUserInfo {
  std::string userName, userId;
};
struct SlotEquippingProperty {  // what the server last told, and in which revision
  MpPlayerEquipState playerEquipState = MpPlayerEquipState::None;
  std::int32_t version = -1;
};
struct SlotRavorerGameInfo {  // who is in the server's game
  NESTED_ENUM(StateType, Invited, Ready, ReadyGuest)
  std::int32_t actorNr = 0;
  StateType state = StateType::Invited;
};
struct FirstTurnSlot {};  // tees off first
struct SlotFocus {};      // holds the user's attention

// ---- What is offered to the user
struct SlotAction {
  ActionType type = ActionType::Invalid;
  LobbySlotArchetype slotArchetype;
};
struct LobbyAction {
  ActionType type = ActionType::Invalid;
};
struct LobbyResultAction {  // on an action or a promise: with it, the lobby ends
  MultiplayerLobbyCommandResult result = MultiplayerLobbyCommandResult::Invalid;
};
struct SelectFriendSlotAction {
  std::string userName, userId;
};

// ---- What a slot waits for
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

// ---- What happened in this frame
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
struct RavorerPromiseError {  // on a promise: what fails it; on its completion: what did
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
struct FrameData {};  // goes at the end of the frame
}  // namespace LobbyComponents
