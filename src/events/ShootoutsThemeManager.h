#pragma once
#include "core/NotBuilt.h"
#include "state/session/SessionLogic.h"

// The looks of the current shootout.
namespace ShootoutsThemeManager {
inline void Create() {
  if (!SessionLogic::ActiveShootoutId().empty()) NotBuilt("shootouts: their themes");
}
}  // namespace ShootoutsThemeManager
