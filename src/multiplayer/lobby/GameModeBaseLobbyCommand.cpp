/*
 * Feeds the game server's events to a lobby: first to its slots, then to the lobby itself, with a
 * try at a state transition if anything was handled. `polling` also serves as the sign that the
 * handlers are registered. TakeOver() starts listening and then replays what a queue has
 * collected. The rest orders slots by the team keys in the room's properties.
 */
#include "multiplayer/lobby/GameModeBaseLobbyCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "engine/data/Conversion.h"
#include "net/transport/game/PollingInterval.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "services/ErrorTrackingManager.h"

void GameModeBaseLobbyCommand::StartListeningToRavorerEvents() {
  // A second start would register the handlers twice.
  if (polling) return;
  RavorerRequestHandler::Instance().onEventsReceived.Add(this, &GameModeBaseLobbyCommand::OnRavorerEventsReceived);
  RavorerRequestQueueCommand::Instance().onNotification.Add(
      this, &GameModeBaseLobbyCommand::OnRavorerRequestQueueNotification);
  polling = PollingInterval::Add(this, MobileConfigRepository::Vars().multiplayer.lobbyPollingPeriod);
}

void GameModeBaseLobbyCommand::StopListeningToRavorerEvents() {
  if (!polling) return;
  RavorerRequestHandler::Instance().onEventsReceived.RemoveAll(this);
  RavorerRequestQueueCommand::Instance().onNotification.RemoveAll(this);
  std::exchange(polling, nullptr)->Remove();
}

void GameModeBaseLobbyCommand::TakeOver(const Ref<LobbyEventQueue>& queue) {
  StartListeningToRavorerEvents();
  if (!queue) return;
  // The handlers are in place before the queue is closed, which leaves no gap between the two.
  OnRavorerEventsReceived(queue->Close());
  // Comes after the replay, so slots created by those events hear of the removal too.
  if (queue->WasKicked()) OnActorSessionKicked();
}

void GameModeBaseLobbyCommand::OnRavorerEventsReceived(const EventList& events) {
  bool isAnyHandled = false;
  for (const auto& event : events) {
    const Slots slots = AllSlotsCommand();  // the previous event may have created a slot
    // Stops at the first slot that handles the event; later slots don't see it.
    const bool isTaken =
        std::any_of(slots.begin(), slots.end(), [&](auto* slot) { return slot->HandleRavorerEvent(*event); });
    // The lobby's own handler stands first in the condition so that it runs even for events a slot
    // has taken.
    if (HandleRavorerEvent(*event, isTaken) || isTaken) isAnyHandled = true;
  }
  // Once for the whole batch: three handled events lead to one attempt.
  if (isAnyHandled) AttemptStateTransition();
}

bool GameModeBaseLobbyCommand::HandleRavorerEvent(const BaseEvent& event, bool handled) {
  if (const auto* change = event.As<PropertyChangedEvent>()) return HandlePropertyChangedEvent(*change, handled);
  if (const auto* join = event.As<JoinEvent>()) {
    ErrorTrackingManager::LeaveEventBreadcrumb("GameModeBaseLobbyCommand.HandleRavorerEvent", event);
    return HandleJoinEvent(*join, handled);
  }
  return false;
}

void GameModeBaseLobbyCommand::OnRavorerRequestQueueNotification(
    RavorerRequestQueueCommand::Notification notification) {
  if (LobbyEventQueue::IsRemovalNotice(notification)) OnActorSessionKicked();
}
void GameModeBaseLobbyCommand::OnActorSessionKicked() {
  for (auto* slot : AllSlotsCommand()) {
    if (slot->HandleActorSessionKicked()) AttemptStateTransition();
  }
}

int GameModeBaseLobbyCommand::GetTeamActorNum(const char* key) const {
  const auto found = ravorerGame->properties.find(key);
  // A missing key and a value that isn't a number both give -1.
  return found == ravorerGame->properties.end() ? -1 : FromText<int>(found->second).value_or(-1);
}

// Negative puts `x` first. If the keys name actors 4 and 7 in this order, comparing 7 with 4 meets
// `y` at the first key and returns 1, so 4 comes first.
int GameModeBaseLobbyCommand::TeamSort(const GameModeBaseSlotCommand& x, const GameModeBaseSlotCommand& y) const {
  if (!IsWaitingForTeeOff()) return DefaultSort(x, y);
  if (&x == &y) return 0;
  // Slots without an actor go last: an empty `x` against a filled `y` gives 1 - 0 = 1, and two
  // empty ones are equal.
  if (!x.Actor() || !y.Actor()) return int(!x.Actor()) - int(!y.Actor());
  for (const char* key : sortedTeamKeys) {
    const int actorNum = GetTeamActorNum(key);
    if (actorNum == x.Actor()->actorNum) return -1;
    if (actorNum == y.Actor()->actorNum) return 1;
  }
  return 0;
}

void GameModeBaseLobbyCommand::ResetLocalTeams() {
  // Changes the local copy of the properties; no request is sent here.
  for (const char* key : sortedTeamKeys) ravorerGame->properties[key] = noTeamActor;
}
