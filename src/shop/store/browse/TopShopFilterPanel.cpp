/*
 * Shows filter settings on toggles and reads the player's choices back, while the settings
 * themselves stay with the caller. Init enables the brands that can be chosen, then sets the
 * toggles and the count. After a change the caller passes its settings in again. The count comes
 * from the global item list, which therefore has to be loaded before.
 */
#include "shop/store/browse/TopShopFilterPanel.h"

#include "core/strings/StringTable.h"
#include "shop/catalogue/ItemList.h"

PANEL(CreateFilterPanel, FilterPanel, "FilterPanel", BaseWidth)
PANEL(CreateTopShopFilterPanel, TopShopFilterPanel, "TopShop/TopShopFilterPanel", BaseWidth)

void FilterPanel::Init() { SetHeader(StringTable::GetExpandedString("Generic.Filter")); }

// Setting, recognizing, reading and listening to the sort toggles all go through this table, so a
// new order needs a row here and a larger array.
std::array<std::pair<Toggle*, ItemSortOrder>, 4> TopShopFilterPanel::SortToggles() const {
  return {{{toggleSortPriceLowToHigh, ItemSortOrder::Price},
           {toggleSortPriceHighToLow, ItemSortOrder::PriceDescending},
           {toggleSortLevelLowToHigh, ItemSortOrder::Level},
           {toggleSortLevelHighToLow, ItemSortOrder::LevelDescending}}};
}

// A brand chosen on another page stays enabled, so that the player can deselect it.
void TopShopFilterPanel::Init(const TopShopFilterData& filterData) {
  for (const auto& brand : brandFilters) {
    brand->GetToggle()->SetEnabled(brand->IsAllOption() || ZazUrazLogic::ItemListContainsBrand(*brand->brandCode) ||
                                   filterData.ContainsBrand(*brand->brandCode));
  }
  SetFilterData(filterData);
  UpdateItemCount(filterData);
}

void TopShopFilterPanel::SetFilterData(const TopShopFilterData& filterData) {
  ownedItems->Set(filterData.hideOwned, Toggle::Notify::No);
  lockedItems->Set(filterData.hideLocked, Toggle::Notify::No);
  // Recommended has no toggle, so it switches all four off, and ChosenOrder turns that state back
  // into Recommended.
  for (const auto& [toggle, order] : SortToggles()) toggle->Set(order == filterData.itemSortOrder, Toggle::Notify::No);
  for (const auto& brand : brandFilters) {
    // The option for all brands is on exactly when no single brand is selected.
    const bool isOn =
        brand->IsAllOption() ? filterData.selectedBrands.empty() : filterData.ContainsBrand(*brand->brandCode);
    brand->GetToggle()->Set(isOn, Toggle::Notify::No);
  }
}

int TopShopFilterPanel::UpdateItemCount(const TopShopFilterData& filterData) {
  const auto& list = *ZazUrazLogic::itemsList;
  const auto isShown = [&](const auto& item) { return !filterData.Hides(*item); };
  // Without a list the count is zero. Of 10 items with 3 hidden, 7 are counted.
  const int count = list ? int(std::ranges::count_if(list->items, isShown)) : 0;
  itemFilterCountLabel->SetText(StringTable::GetFormattedString("TopShop.FilterReults", std::to_string(count)));
  return count;
}

const BrandFilter* TopShopFilterPanel::GetBrandFilterToggle(const GameObject* clicked) const {
  return clicked ? clicked->Find<BrandFilter>() : nullptr;
}
bool TopShopFilterPanel::IsSortToggle(const GameObject* clicked) const {
  return std::ranges::any_of(SortToggles(), [clicked](const auto& sort) { return sort.first->gameObject == clicked; });
}
ItemSortOrder TopShopFilterPanel::ChosenOrder() const {
  for (const auto& [toggle, order] : SortToggles()) {
    if (toggle->Value()) return order;
  }
  return ItemSortOrder::Recommended;
}

Ref<ClickListener> TopShopFilterPanel::CreateClickListener() const {
  const auto clicks = ListenTo(ownedItems, lockedItems);
  for (const auto& sort : SortToggles()) clicks->Attach(sort.first);
  for (const auto& brand : brandFilters) clicks->Attach(brand->GetToggle());
  return clicks;
}
