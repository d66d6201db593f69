/*
 * Builds the entities that the lobby's logic works on, each as a set of components: slots,
 * actions, promises, completions and requests to change a state. An action or promise refers to
 * its slot, and a completion refers to its promise, so queries can follow these links from one
 * entity to another. A new state for an existing slot isn't written here: it becomes an entity of
 * its own, which LobbyStates handles later. Further components passed to a function land on the
 * same new entity, which is how an action or a promise gets a result for the whole lobby.
 */
#pragma once
#include "entitystore/lobby/LobbyComponents.h"

// All entities of a lobby. Each function creates one from its arguments, which may include further components.
class LobbyModel final : public LobbyModelBase {
 public:
  using SlotArchetype = LobbySlotArchetype;
  using SlotPromise = LobbySlotPromiseArchetype;
  using Completed = LobbySlotPromiseCompletedArchetype;

  LobbyEntity lobbyLobbyEntity;  // the one that has the lobby's state

  // With a LobbyResultAction in `more`, triggering this action makes LobbyQuery::GetLobbyResult
  // return that result.
  template <class... More>
  void CreateLobbyAction(LobbyComponents::ActionType type, More... more) {
    Create(LobbyComponents::LobbyAction{type}, std::move(more)...);
  }
  // The stored slot lets EnterSlotState find the action by slot index and destroy it when the slot
  // enters its next state.
  template <class... More>
  void CreateSlotAction(SlotArchetype slot, LobbyComponents::ActionType type, More... more) {
    Create(LobbyComponents::SlotAction{type, slot}, std::move(more)...);
  }

  // Creates a slot that enters `state` when the changes of state are handled.
  template <class... More>
  SlotArchetype CreateInitialSlot(LobbyComponents::SlotIndex index, LobbyComponents::SlotStateType state,
                                  More... more) {
    const SlotArchetype slot(
        Create(LobbyComponents::Slot{index}, LobbyComponents::SlotEquippingProperty{}, std::move(more)...));
    CreateSlotStateChange(slot, state);
    return slot;
  }
  // Sets the state at once and creates no change. LobbyStates::Empty depends on this: a change to
  // the initial state would call Empty again, which would create the next change, and
  // EnterNewStates would loop forever.
  SlotArchetype CreateEmptySlot(LobbyComponents::SlotIndex index, LobbyComponents::SlotStateType state) {
    return SlotArchetype(Create(LobbyComponents::Slot{index, state}, LobbyComponents::SlotEquippingProperty{}));
  }
  LobbyEntity CreateSlotStateChange(SlotArchetype slot, LobbyComponents::SlotStateType state) {
    return Create(LobbyComponents::SlotStateChange{slot, state}, LobbyComponents::FrameData{});
  }
  LobbyEntity CreateLobbyStateChange(LobbyComponents::LobbyStateType state) {
    return Create(LobbyComponents::LobbyStateChange{state}, LobbyComponents::FrameData{});
  }

  // ---- Promises
  template <class... More>
  SlotPromise CreateSlotPromise(SlotArchetype slot, LobbyComponents::PromiseType type, EventCode event, More... more) {
    return Promise(slot, type, LobbyComponents::RavorerEventPromise{event}, std::move(more)...);
  }
  // Here RavorerPromiseError names the error that is waited for, while on a completion it names
  // the error that occurred. The two don't mix in queries for SlotPromise rows, as completions
  // have no such component.
  template <class... More>
  SlotPromise CreateRavorerErrorSlotPromise(SlotArchetype slot, LobbyComponents::Notification notification,
                                            More... more) {
    return Promise(slot, LobbyComponents::PromiseType::RavorerError, LobbyComponents::RavorerPromiseError{notification},
                   std::move(more)...);
  }
  SlotPromise CreateSlotRavorerRequestPromise(SlotArchetype slot, LobbyComponents::PromiseType type,
                                              Ref<RavorerRequest> request) {
    return Promise(slot, type, LobbyComponents::RequestPromise{std::move(request)});
  }
  SlotPromise CreateSlotCommandPromise(SlotArchetype slot, LobbyComponents::PromiseType type,
                                       Ref<BaseCommand> command) {
    return Promise(slot, type, LobbyComponents::CommandPromise{std::move(command)});
  }
  SlotPromise CreateSlotTimerPromise(SlotArchetype slot, LobbyComponents::PromiseType type, DateTime expiresUTC) {
    return Promise(slot, type, LobbyComponents::SlotTimerPromise{expiresUTC});
  }
  // Every change of properties has the same event code, so the wanted state is stored too, and
  // OnPropertyChanged compares it with the reported one.
  SlotPromise CreateSlotPropertyChangedPromise(SlotArchetype slot, MpPlayerEquipState state) {
    return Promise(slot, LobbyComponents::PromiseType::PropertyChanged,
                   LobbyComponents::RavorerEventPromise{EventCode::PropertyChanged},
                   LobbyComponents::SlotPropertyChangedPromise{state});
  }

  // ---- Completed promises
  Completed CreateSlotPromiseCompleted(SlotPromise promise) { return Complete(promise); }
  Completed CreateSlotRavorerPromiseCompleted(SlotPromise promise, std::shared_ptr<const BaseEvent> event) {
    return Complete(promise, LobbyComponents::RavorerPromiseCompleted{std::move(event)});
  }
  Completed CreateSlotRavorerPromiseError(SlotPromise promise, LobbyComponents::Notification notification) {
    return Complete(promise, LobbyComponents::RavorerPromiseError{notification});
  }

  template <class Triggered>
  LobbyEntity CreateUserTriggeredAction(Triggered triggered) {
    return Create(LobbyComponents::UserTriggeredAction{}, LobbyComponents::FrameData{}, std::move(triggered));
  }

 private:
  template <class... Components>
  SlotPromise Promise(SlotArchetype slot, LobbyComponents::PromiseType type, Components... components) {
    return SlotPromise(
        Create(LobbyComponents::Promise{type}, LobbyComponents::SlotPromise{slot}, std::move(components)...));
  }
  template <class... Components>
  Completed Complete(SlotPromise promise, Components... components) {
    // The entity must exist first because its own component refers to it. Handlers get only that
    // component, and reach the event on the same entity through this reference.
    const Completed completed(CreateLobbyEntity());
    completed.SetComponent(LobbyComponents::SlotPromiseCompleted{promise, completed});
    (completed.SetComponent(std::move(components)), ...);
    completed.SetComponent(LobbyComponents::FrameData{});
    return completed;
  }
};
