#pragma once
#include "core/NotBuilt.h"

// The client of interstitial video adverts.
namespace JexChartboostManager {
inline void NotifyConfigLoaded() { NotBuilt("interstitial adverts"); }
}  // namespace JexChartboostManager
