/*
 * Bridges the time between entering a room and the lobby's start by collecting events and noting a
 * removal. Open registers the queue with the request handler, the request queue and the poller;
 * Close undoes this and hands over what was stored. A positive `pollingInterval` marks the queue
 * as open.
 */
#include "multiplayer/lobby/LobbyEventQueue.h"

#include "core/config/MobileConfigRepository.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerGame.h"
#include "net/transport/game/RavorerRequestHandler.h"

Ref<LobbyEventQueue> LobbyEventQueue::Open() {
  const auto queue = New<LobbyEventQueue>();
  LobbyEventQueue* self = queue;
  queue->transport = &RavorerRequestHandler::Instance();
  queue->transport->onEventsReceived.Add(self, &LobbyEventQueue::OnEvents);
  queue->requests = &RavorerRequestQueueCommand::Instance();
  queue->requests->onNotification.Add(self, &LobbyEventQueue::OnNotification);
  queue->polling = &PollGameServerEventsCommand::Instance();
  // Kept in the queue so that Close removes exactly the value added here. It has to be above 0, as
  // Close treats 0 as already closed.
  queue->pollingInterval = MobileConfigRepository::Vars().multiplayer.lobbyPollingPeriod;
  queue->polling->AddPollingInterval(queue->pollingInterval);
  return queue;
}

LobbyEventQueue::~LobbyEventQueue() { Close(); }

EventList LobbyEventQueue::Close() {
  // Makes a second call harmless, such as the destructor's after the lobby has closed the queue.
  // That call returns an empty list.
  if (pollingInterval > 0) {
    if (transport) transport->onEventsReceived.RemoveAll(this);
    if (requests) requests->onNotification.RemoveAll(this);
    if (polling) polling->RemovePollingInterval(pollingInterval);
    pollingInterval = 0;
  }
  return std::exchange(events, {});
}

void LobbyEventQueue::Tell(const EventList& answered) {
  // Emptied first, so that OnEvents appends the dispatched events to an empty list. With C stored
  // and A, B answered, an open queue ends up with A, B, C.
  const EventList since = std::exchange(events, {});
  RavorerRequestHandler::Instance().DispatchEvents(answered);
  OnEvents(since);
}

std::optional<WelcomeEvent> LobbyEventQueue::TakeWelcome() {
  for (auto event = events.begin(); event != events.end(); ++event) {
    const auto* welcome = (*event)->As<WelcomeEvent>();
    if (!welcome || welcome->sourceActorNum != RavorerGame::kVmActorNum) continue;
    // Copied before the erase, which may destroy the event that `welcome` points to.
    const WelcomeEvent found = *welcome;
    events.erase(event);
    return found;
  }
  return {};
}

bool LobbyEventQueue::IsRemovalNotice(RavorerRequestQueueCommand::Notification notification) {
  using enum RavorerRequestQueueCommand::Notification;
  return notification == ActorSessionKicked || notification == ActorSessionExpired;
}
void LobbyEventQueue::OnNotification(RavorerRequestQueueCommand::Notification notification) {
  // Stays set for the rest of the queue's life, even after Close.
  if (IsRemovalNotice(notification)) wasKicked = true;
}
