#pragma once
#include <map>

#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"
#include "net/transport/CookieJar.h"
#include "net/transport/game/RavorerRequest.h"

struct BaseEvent;
struct EventList;

using WebHeaders = std::map<std::string, std::string>;  // as WebTransfer takes them

// Sends operations to the game server together with the client's ids, switches to the node that a reply names, and
// raises the events that the server pushes.
class RavorerRequestHandler final : public Component {
 public:
  static void Init();
  static RavorerRequestHandler& Instance() { return **instance; }

  // Sent with each operation. Set by the admission queue, signing in and multiplayer games.
  std::optional<std::string> clientId, sessionId;
  std::string actorSessionId;
  void ClearActorSessionId() { actorSessionId.clear(); }
  bool IsActorSessionActive() const { return !actorSessionId.empty(); }

  std::string hostname;           // follows the nodes that replies name
  void ReturnToConfiguredHost();  // for a new start: the last node may have been taken away
  std::string node;
  std::int32_t invocationId = 0, nocache = 0;  // last values used
  double lastRequestTime = 0;                  // of the last request that postpones polling, in real time
  double lastAnswerTime = 0;                   // of the last reply from the server, including errors

  CookieJar cookies;
  WebHeaders staticHeaders;

  // Raised once per list, then once per event in the list.
  Event<void(const EventList&)> onEventsReceived;
  Event<void(const BaseEvent&)> onEventReceived;
  void DispatchEvents(const EventList& events);

  // A repeated request keeps its invocation id. Requests without an id get one when they are sent.
  std::int32_t NextInvocationId();
  // Raises `onComplete` only for immediate requests; the queue does so for its own.
  Routine Execute(Ref<RavorerRequest> request);

  // Returns whether the request can be sent without being carried out twice. In a new session the server may have
  // forgotten earlier calls, so unanswered requests that spend or give something aren't repeated there.
  bool IsSafeToRepeat(const RavorerRequest& request) const;

 private:
  void Created() override;
  std::string Session() const { return clientId.value_or("") + ' ' + sessionId.value_or(""); }
  void NoteOutcome(const RavorerRequest& request, const std::string& session);
  std::string GetBody(const RavorerRequest& request) const;
  std::string GetUrl(const RavorerRequest& request, const std::string& hash);
  WebHeaders GetHeaders(const RavorerRequest& request) const;
  void SwitchToNode(const std::string& newNode);

  std::map<std::int32_t, std::string> unansweredOrders;  // by invocation id: the session in which they were sent

  static inline ProcessWide<Weak<RavorerRequestHandler>> instance;
};
