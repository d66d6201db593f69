#pragma once
#include "core/NotBuilt.h"

// What the player agreed to.
namespace GDPRManager {
inline void Init() { NotBuilt("consent"); }
inline void ResetConsent() {}
}  // namespace GDPRManager
