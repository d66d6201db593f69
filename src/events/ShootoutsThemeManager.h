#pragma once
#include "core/NotBuilt.h"

// The looks of the current shootout.
namespace ShootoutsThemeManager {
inline void Create() { NotBuilt("shootouts: their themes"); }
}  // namespace ShootoutsThemeManager
