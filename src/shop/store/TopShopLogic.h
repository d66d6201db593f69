#pragma once
#include "shop/StoreDeepLinks.h"

struct Item;

namespace TopShopLogic {
// The brands of apparel that are told how often players see them.
inline constexpr const char* ImpressionBrandCodes[] = {"FOXWIND", "MAX", "SWINGEDGE", "VELMORA", "MEADOW", "HARBOUR"};

TopShopDeepLink GetDeepLinkForCategory(ItemCategory category);  // the section that sells it
bool ItemWithinTierAndLevelLimits(const Item& item);            // for the signed-in player
}  // namespace TopShopLogic
