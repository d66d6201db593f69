#pragma once
#include "account/session/SessionLogic.h"
#include "core/NotBuilt.h"

// The looks of the current shootout.
namespace ShootoutsThemeManager {
inline void Create() {
  if (!SessionLogic::ActiveShootoutId().empty()) NotBuilt("shootouts: their themes");
}
}  // namespace ShootoutsThemeManager
