#pragma once
#include "shop/StoreDeepLinks.h"

struct Item;

namespace TopShopLogic {
TopShopDeepLink GetDeepLinkForCategory(ItemCategory category);  // the section that sells it
bool ItemWithinTierAndLevelLimits(const Item& item);            // for the signed-in player
}  // namespace TopShopLogic
