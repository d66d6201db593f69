/*
 * Queues named events for the whole process and hands them to the Facebook client once consent
 * allows it. A new event goes into the queue first and is then flushed with the current consent
 * state. `Init` runs the same flush on later consent changes, so events logged before the decision
 * are kept until then.
 */
#include "services/FacebookEventManager.h"

#include "account/consent/GDPRManager.h"
#include "account/networks/FacebookManager.h"
#include "core/app/Globals.h"

namespace FacebookEventManager {
using Data = std::map<std::string, std::string>;
namespace {
struct AppEvent {
  std::string name;
  Data data;
};
ProcessWide<std::vector<AppEvent>> eventQueue;
}  // namespace

static void OnGDPRStateChanged(GDPRManager::State consent) {
  using enum GDPRManager::State;
  const bool isAllowed = consent == NO_CONSENT_REQUIRED || consent == CONSENT_GRANTED;
  // Any other state means the player hasn't decided, so the queue stays as it is.
  if (!isAllowed && consent != CONSENT_DENIED) return;
  // The exchange empties the queue before the first event is sent, so none is sent twice. After a
  // refusal the loop just drops the events.
  for (const AppEvent& event : std::exchange(*eventQueue, {})) {
    if (isAllowed) FacebookManager::LogEvent(event.name, event.data);
  }
}

static void LogCustomEvent(const std::string& name, const Data& data = {}) {
  eventQueue->push_back({name, data});
  OnGDPRStateChanged(GDPRManager::GetState());
}

void Init() {
  GDPRManager::onGDPRStateChanged->Add(Globals(), OnGDPRStateChanged);
  OnGDPRStateChanged(GDPRManager::GetState());
}
void LogActivateApp() { LogCustomEvent("app activated"); }
void LogRegistration(const std::string& method) { LogCustomEvent("registration completed", {{"method", method}}); }
void LogTutorialComplete() { LogCustomEvent("tutorial completed"); }
}  // namespace FacebookEventManager
