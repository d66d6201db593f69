/*
 * Starts the attribution service when the consent state allows it, then switches it as that state
 * changes. `Init` subscribes to the changes, and `TrackEvent` passes events on once
 * `isInitialized` is set.
 */
#include "services/AdjustHelper.h"

#include "account/consent/GDPRManager.h"
#include "core/app/Globals.h"
#include "core/config/EnvironmentConfig.h"
#include "core/logging/DebugUtils.h"
#include "engine/device/OutsideServices.h"

namespace AdjustHelper {
static ProcessWide<bool> isInitialized;

static void Tell(const char* what, std::map<std::string, std::string> details = {}) {
  OutsideServices::Record("attribution", what, std::move(details));
}

// Leaves `isInitialized` false if the service is disabled or has no app token, so the next consent
// change that isn't a refusal tries again.
static void StartManually() {
  const auto& attribution = EnvironmentConfig::Instance().attribution;
  if (!attribution.enabled) return;
  if (attribution.appToken.empty()) return DebugUtils::LogError("The attribution service has no valid app token.");
  std::map<std::string, std::string> details{{"environment", attribution.useSandbox ? "sandbox" : "production"}};
  if (!attribution.defaultTrackerToken.empty()) details["tracker"] = attribution.defaultTrackerToken;
  Tell("start", std::move(details));
  *isInitialized = true;
}

static void OnGDPRStateChanged(GDPRManager::State consent) {
  using enum GDPRManager::State;
  if (consent == UNINITIALIZED) return;
  if (consent != CONSENT_DENIED && !*isInitialized) StartManually();
  // If the player refuses before the service has started, neither "start" nor "disable" is
  // recorded.
  if (!*isInitialized) return;
  if (consent == CONSENT_DENIED) return Tell("disable");
  // A first start in the state UNKNOWN records "start", "offline" and "enable", in this order.
  Tell(consent == UNKNOWN || consent == CONSENT_REQUIRED ? "offline" : "online");
  Tell("enable");
}

void Init() {
  GDPRManager::onGDPRStateChanged->Add(Globals(), OnGDPRStateChanged);
  // Covers a state that was set before the subscription.
  OnGDPRStateChanged(GDPRManager::GetState());
}

void TrackEvent(const std::string& name) {
  if (!*isInitialized) return;
  const auto token = EnvironmentConfig::Instance().attribution.GetToken(name);
  if (!token) DebugUtils::LogWarning("The attribution service has no event \"" + name + "\".");
  Tell("event", {{"token", token.value_or("")}});
}
}  // namespace AdjustHelper
