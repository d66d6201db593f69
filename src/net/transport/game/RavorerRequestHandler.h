#pragma once
#include <map>

#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"
#include "net/transport/CookieJar.h"
#include "net/transport/game/RavorerRequest.h"

struct BaseEvent;
struct EventList;

using WebHeaders = std::map<std::string, std::string>;  // as WebTransfer takes them

// The way to the game server: keeps the identity that travels with every operation, sends them, follows the server to
// the node it names, and tells of the events it pushes.
class RavorerRequestHandler final : public Component {
 public:
  static void Init();
  static RavorerRequestHandler& Instance() { return **instance; }

  // Who is calling. The admission queue, signing in and multiplayer games set these.
  std::optional<std::string> clientId, sessionId;
  std::string actorSessionId;
  void ClearActorSessionId() { actorSessionId.clear(); }
  bool IsActorSessionActive() const { return !actorSessionId.empty(); }

  std::string hostname;  // follows the nodes that replies name
  std::string node;
  std::int32_t invocationId = 0, nocache = 0;  // the last ones given
  double lastRequestTime = 0;                  // of a request that postpones polling, in real time
  double lastAnswerTime = 0;                   // of the server itself, whatever it said

  CookieJar cookies;
  WebHeaders staticHeaders;

  // Once for each list, then once for each event in it.
  Event<void(const EventList&)> onEventsReceived;
  Event<void(const BaseEvent&)> onEventReceived;
  void DispatchEvents(const EventList& events);

  // A call that is sent again keeps its number. Requests without one get theirs when they leave.
  std::int32_t NextInvocationId();
  // Requests that wait in the queue are completed there, all others here.
  Routine Execute(Ref<RavorerRequest> request);

  // The server answers a call that it gets again as it did, and carries out nothing twice. In another session it may
  // have forgotten the call, as after a restart: what spends or gives isn't sent again there.
  bool KnowsAgain(const RavorerRequest& request) const;

 private:
  void Created() override;
  std::string Session() const { return clientId.value_or("") + ' ' + sessionId.value_or(""); }
  void NoteOutcome(const RavorerRequest& request, const std::string& session);
  std::string GetBody(const RavorerRequest& request) const;
  std::string GetUrl(const RavorerRequest& request, const std::string& hash);
  WebHeaders GetHeaders(const RavorerRequest& request) const;
  void FollowNode(const std::string& newNode);

  std::map<std::int32_t, std::string> unansweredOrders;  // by invocation id: the session in which they were sent

  static inline ProcessWide<Weak<RavorerRequestHandler>> instance;
};
