#pragma once
#include "entitystore/LobbyController.h"
#include "entitystore/lobby/LobbyModel.h"
#include "net/transport/Request.h"

class MultiplayerLobbyCommand;

// Which state the lobby and each of its slots enter when, and what belongs to it: what the user can do there, and what
// the slot waits for. Both go when the slot enters the next state.
class LobbyStates {
 public:
  // `invitation` is what the host's guests are sent. Guests have none.
  LobbyStates(MultiplayerLobbyCommand& lobby, LobbyModel& model, std::string invitation);

  void HandleCompletions() { slotPromiseCompletedHandler.Run(false); }
  void HandleUserActions() { userTriggeredSlotActionHandler.Run(false); }
  void EnterNewStates();  // until there are none, first those of the slots
  void OnRequestFailed(LobbySlotPromiseArchetype promise);

 private:
  using Slot = LobbySlotArchetype;
  using SlotIndex = LobbyComponents::SlotIndex;
  using SlotState = LobbyComponents::SlotStateType;
  using LobbyState = LobbyComponents::LobbyStateType;
  using ActionType = LobbyComponents::ActionType;
  using PromiseType = LobbyComponents::PromiseType;
  using SlotStates = LobbyHandlerGroup<LobbyComponents::SlotStateChange, SlotState>;
  using LobbyStateHandlers = LobbyHandlerGroup<LobbyComponents::LobbyStateChange, LobbyState>;
  using Completed = LobbyComponents::SlotPromiseCompleted;

  void AddCompletions();
  void AddUserActions();
  void AddHostStates();
  void AddGuestStates();
  void AddStatesOfOwnPlaceAtGuests();

  void EnterLobbyState(const LobbyComponents::LobbyStateChange& change, const LobbyStateHandlers::Handler& handler);
  void ChangeLobbyState(LobbyState state);  // if another one is due
  bool IsReady() const;

  void EnterSlotState(const LobbyComponents::SlotStateChange& change, const SlotStates::Handler& handler);
  void Watch(Slot slot);
  void Renumber();
  void OfferFreeSlot();

  // What states consist of
  void When(SlotState state, std::function<void(Slot)> enter);
  void Offer(Slot slot, ActionType action) { model.CreateSlotAction(slot, action); }
  void Await(Slot slot, PromiseType type, EventCode event) { model.CreateSlotPromise(slot, type, event); }
  void AwaitTenSeconds(Slot slot, PromiseType type);
  void Request(Slot slot, PromiseType type, Ref<RavorerRequest> request);
  void TellEquipState(Slot slot, PromiseType type, MpPlayerEquipState state);
  void Move(Slot slot, SlotState state) { model.CreateSlotStateChange(slot, state); }
  void Advance(Slot slot, SlotState state);  // at once, or when the player can't be removed
  void Empty(Slot slot);
  void Invite(Slot slot);
  void Kick(Slot slot);
  void OfferFriends(Slot slot);
  void OpenEquipment(Slot slot);

  void OnJoin(const Completed& completed);
  void OnFirstTurn(const Completed& completed);
  void OnPropertyChanged(const Completed& completed);

  MultiplayerLobbyCommand& lobby;
  LobbyModel& model;
  const std::string invitation;
  const bool isGuest;
  const SlotState initialState, addPlayerState;

  LobbyHandlerGroup<Completed, PromiseType> slotPromiseCompletedHandler;
  LobbyHandlerGroup<LobbyComponents::UserTriggeredSlotAction, ActionType> userTriggeredSlotActionHandler;
  SlotStates slotStateChangeHandler;
  LobbyTransitionGroup<LobbyComponents::Lobby, LobbyState> lobbyTransition;
  LobbyStateHandlers lobbyStateChangeHandler;
};
