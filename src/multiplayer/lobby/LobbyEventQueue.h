#pragma once
#include "net/events/EventList.h"
#include "net/events/StakeEvents.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"

class PollGameServerEventsCommand;
class RavorerRequestHandler;

// Keeps what the game server tells from the moment the player is in a room until the room's lobby listens.
class LobbyEventQueue final : public Object {
 public:
  static Ref<LobbyEventQueue> Open();
  ~LobbyEventQueue() override;

  std::optional<WelcomeEvent> TakeWelcome();  // the first one that the server's own actor has sent
  EventList Close();                          // all others, in order; from now on nothing is kept
  void Tell(const EventList& answered);  // everybody what the way in has brought, which is older than what came since
  bool WasKicked() const { return wasKicked; }

  // The player has lost the place in the room: to the host, or with the connection.
  static bool TellsOfLostPlace(RavorerRequestQueueCommand::Notification notification);

 private:
  void OnEvents(const EventList& more) { events.insert(events.end(), more.begin(), more.end()); }
  void OnNotification(RavorerRequestQueueCommand::Notification notification);

  // All of these may end before a flow that still holds this.
  Weak<RavorerRequestHandler> transport;
  Weak<RavorerRequestQueueCommand> requests;
  Weak<PollGameServerEventsCommand> polling;
  EventList events;
  bool wasKicked = false;
  double pollingInterval = 0;  // 0: closed
};
