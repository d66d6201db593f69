#pragma once
#include "core/NotBuilt.h"

// Current promotions.
namespace PromoManager {
inline void Create() { NotBuilt("promotions"); }
}  // namespace PromoManager
