#pragma once
#include <cstdint>

#include "core/NotBuilt.h"

// The client that chooses between advert networks.
namespace JexLevelPlayManager {
inline void NotifyConfigLoaded() { NotBuilt("advert mediation"); }
inline bool IsEnabled() {
  NotBuilt("services: advert mediation");
  return false;
}
inline bool IsRewardedVideoAvailableForUser(std::int32_t /*csUserId*/) { return IsEnabled(); }
}  // namespace JexLevelPlayManager
