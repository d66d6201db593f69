/*
 * Holds one process-wide set of feature flags. `Init` replaces the whole set, while the handler
 * that `Subscribe` adds changes a single flag per event.
 */
#include "state/session/GlobalFlagsManager.h"

#include "net/events/PlayerEvents.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "services/ErrorTrackingManager.h"

namespace GlobalFlagsManager {
static ProcessWide<SharedFlags> flags;

const SharedFlags& Flags() { return *flags; }
void Init(const SharedFlags& shared) { *flags = shared; }

// Points into `flags`, so that the caller can write through the result. An unknown name gives
// null, and its event then changes nothing.
static bool* FindFlag(std::string_view name) {
  if (name == "IsFteGoalsEnabled") return &flags->isFteGoalsEnabled;
  if (name == "IsCCLeaderboardsEnabled") return &flags->isCCLeaderboardsEnabled;
  if (name == "IsPastCCLeaderboardsEnabled") return &flags->isPastCCLeaderboardsEnabled;
  if (name == "IsCCXPLeaderboardsEnabled") return &flags->isCCXPLeaderboardsEnabled;
  return name == "IsPastCCXPLeaderboardsEnabled" ? &flags->isPastCCXPLeaderboardsEnabled : nullptr;
}
void Subscribe() {
  RavorerRequestHandler& handler = RavorerRequestHandler::Instance();
  handler.onEventReceived.Add(&handler, [](const BaseEvent& event) {
    const auto* update = event.As<SharedFlagUpdateEvent>();
    if (!update) return;
    ErrorTrackingManager::LeaveEventBreadcrumb("FrontEndCommand.OnRavorerEventReceived", event);
    // Only the exact text "True" switches a flag on; any other text switches it off.
    if (bool* flag = FindFlag(update->flagName)) *flag = update->newValue == "True";
  });
}
}  // namespace GlobalFlagsManager
