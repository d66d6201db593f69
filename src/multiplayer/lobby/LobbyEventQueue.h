#pragma once
#include "net/events/EventList.h"
#include "net/events/StakeEvents.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"

class PollGameServerEventsCommand;
class RavorerRequestHandler;

// Stores the game server's events from the moment the player enters a room until the lobby handles them.
class LobbyEventQueue final : public Object {
 public:
  static Ref<LobbyEventQueue> Open();
  ~LobbyEventQueue() override;

  std::optional<WelcomeEvent> TakeWelcome();  // the first one that the server's own actor has sent
  EventList Close();                          // returns all other events in order, and stops storing
  void Tell(const EventList& answered);       // dispatches events that are older than the stored ones
  bool WasKicked() const { return wasKicked; }

  // Whether the player was removed from the room, by the host or after losing the connection.
  static bool IsRemovalNotice(RavorerRequestQueueCommand::Notification notification);

 private:
  void OnEvents(const EventList& more) { events.insert(events.end(), more.begin(), more.end()); }
  void OnNotification(RavorerRequestQueueCommand::Notification notification);

  // These may be destroyed before the queue.
  Weak<RavorerRequestHandler> transport;
  Weak<RavorerRequestQueueCommand> requests;
  Weak<PollGameServerEventsCommand> polling;
  EventList events;
  bool wasKicked = false;
  double pollingInterval = 0;  // 0: closed
};
