#pragma once
#include <memory>

#include "engine/data/Enumeration.h"
#include "engine/object/ProcessWide.h"

struct ItemWrapper;

namespace ZazUrazLogic {
ENUM(ZazUrazDepartment, Clubs, Balls, Accessories, Brands, ClubSets, CoinGear, Apparel,
     ZazUrazRecommendedItemSubscriptions, None)

inline ProcessWide<std::shared_ptr<ItemWrapper>> ballEffectsItem;  // all of them, as the store sells them
// How many uses of a ball effect are offered in a game, and where there is no such item.
inline constexpr int ballEffectDefaultInGamePurchaseCount = 100, ballEffectBackupInGamePurchaseCount = 250;
}  // namespace ZazUrazLogic
