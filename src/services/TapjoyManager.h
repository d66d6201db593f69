#pragma once
#include "core/NotBuilt.h"

// The offer wall.
namespace TapjoyManager {
inline void NotifyConfigLoaded() { NotBuilt("the offer wall"); }
inline void CreateSession() {}
}  // namespace TapjoyManager
