#pragma once
#include "entitystore/LobbyController.h"
#include "entitystore/lobby/LobbyModel.h"
#include "net/transport/Request.h"

class MultiplayerLobbyCommand;

// The state machines of the lobby and its slots. A new state of a slot adds the actions that the user can choose and
// the promises that the slot waits for; both are removed with the next state.
class LobbyStates {
 public:
  // `invitation` is the message to invited players; empty on a guest's client.
  LobbyStates(MultiplayerLobbyCommand& lobby, LobbyModel& model, std::string invitation);

  void HandleCompletions() { slotPromiseCompletedHandler.Run(false); }
  void HandleUserActions() { userTriggeredSlotActionHandler.Run(false); }
  void EnterNewStates();  // first those of the slots, until none is left
  void OnRequestFailed(LobbySlotPromiseArchetype promise);
  // Clients on the versus screen begin the game only after all players have reported this.
  void ReportReadyToPlay();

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
  void ChangeLobbyState(LobbyState current);  // if the lobby's state must change
  bool IsReady() const;

  void EnterSlotState(const LobbyComponents::SlotStateChange& change, const SlotStates::Handler& handler);
  void Watch(Slot slot);
  void Renumber();
  void OfferFreeSlot();

  // Helpers for the states
  void When(SlotState state, std::function<void(Slot)> enter);
  void Offer(Slot slot, ActionType action) { model.CreateSlotAction(slot, action); }
  void Await(Slot slot, PromiseType type, EventCode event) { model.CreateSlotPromise(slot, type, event); }
  void AwaitTenSeconds(Slot slot, PromiseType type);
  void Request(Slot slot, PromiseType type, Ref<RavorerRequest> request);
  void ReportEquipState(Slot slot, PromiseType type, MpPlayerEquipState state);
  void Move(Slot slot, SlotState state) { model.CreateSlotStateChange(slot, state); }
  void Advance(Slot slot, SlotState state);  // at once, or if the player's removal fails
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
