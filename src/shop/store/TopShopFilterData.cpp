/*
 * Decides which items a store page leaves out, and carries the player's filter choices from one
 * visit to the next. Each hiding test acts only while its own setting is on, and one that applies
 * is enough to hide an item. Loading and caching copy the same four settings from and to the
 * preferences in TopShopLogic, so a new setting must be added to both; the shelf and the quick
 * order are not kept.
 */
#include "shop/store/TopShopFilterData.h"

#include <algorithm>

#include "shop/catalogue/Item.h"
#include "shop/store/TopShopLogic.h"

bool TopShopFilterData::HideIfOwned(const Item& item) const {
  // Snacks stay on show even if owned.
  return hideOwned && item.itemType != ItemType::Snack && TopShopLogic::IsOwned(item, item.id);
}
bool TopShopFilterData::HideIfLocked(const Item& item) const {
  return hideLocked && !TopShopLogic::ItemWithinTierAndLevelLimits(item);
}
bool TopShopFilterData::HideIfFilteredBrand(const Item& item) const {
  return !selectedBrands.empty() && !ContainsBrand(item);
}
bool TopShopFilterData::ContainsBrand(const Item& item) const {
  // An item without a brand never matches, so it disappears as soon as one brand is selected.
  return item.brand && ContainsBrand(item.brand->brandCode);
}
bool TopShopFilterData::ContainsBrand(std::string_view brandCode) const {
  return std::ranges::find(selectedBrands, brandCode) != selectedBrands.end();
}
bool TopShopFilterData::HasFilteringEnabled() const {
  return !selectedBrands.empty() || !hideOwned || !hideLocked || itemSortOrder != ItemSortOrder::Recommended;
}

void TopShopFilterData::SetPreferences() {
  const TopShopLogic::FilterPreferences& kept = *TopShopLogic::preferences;
  hideOwned = kept.hideOwned;
  hideLocked = kept.hideLocked;
  itemSortOrder = kept.itemSortOrder;
  selectedBrands = kept.selectedBrands;
}
void TopShopFilterData::CachePreferences() const {
  *TopShopLogic::preferences = {hideOwned, hideLocked, itemSortOrder, selectedBrands};
}
