#pragma once
#include "core/NotBuilt.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

// Current promotions.
namespace PromoManager {
inline void Create() { NotBuilt("promotions"); }
inline void RefreshPromotions() {}  // none are known
inline ProcessWide<Event<void()>> OnPromoUpdate;
}  // namespace PromoManager
