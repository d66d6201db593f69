#pragma once
#include "core/NotBuilt.h"

// The client that chooses between advert networks.
namespace JexLevelPlayManager {
inline void NotifyConfigLoaded() { NotBuilt("advert mediation"); }
}  // namespace JexLevelPlayManager
