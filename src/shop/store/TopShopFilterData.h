#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "shop/catalogue/ZazUrazLogic.h"

struct Item;

// A page of the store: its shelf, which of the items there it shows, and in which order.
struct TopShopFilterData {
  ZazUrazLogic::Shelf shelf;
  bool clampContent = false;
  bool hideOwned = true, hideLocked = true;
  ItemSortOrder itemSortOrder = ItemSortOrder::Recommended;        // chosen on the filter screen
  QuickItemSortOrder quickFilterOrder = QuickItemSortOrder::None;  // chosen beside the grid; overrides itemSortOrder
  std::vector<std::string> selectedBrands;                         // none: all of them

  bool HideIfOwned(const Item& item) const;
  bool HideIfLocked(const Item& item) const;
  bool HideIfFilteredBrand(const Item& item) const;
  bool Hides(const Item& item) const { return HideIfOwned(item) || HideIfLocked(item) || HideIfFilteredBrand(item); }
  bool ContainsBrand(const Item& item) const;
  bool ContainsBrand(std::string_view brandCode) const;
  bool HasFilteringEnabled() const;  // whether the filter screen's settings differ from the defaults

  void SetPreferences();          // to what the player chose last
  void CachePreferences() const;  // for the next visit
};
