/*
 * Keeps the picked items, their order and the marks on their tiles in step. Start switches the
 * panel to comparing, Pick adds or removes one item, and End takes the marks off again. The picks
 * are global and weak, so a tile may be gone while its pick remains.
 */
#include "shop/store/browse/TopShopComparison.h"

#include "services/EventLogic.h"
#include "shop/catalogue/Item.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/tiles/TopShopItemEntry.h"
#include "shop/store/tiles/TopShopParentEntry.h"

void TopShopComparison::Start() {
  const auto department = mainPanel->CurrentShelf().department;
  if (isOn || !TopShopLogic::OffersComparison(department)) return;
  EventLogic::LogTopShopCompareEvent("CompareClicked", NameOf(department));
  isOn = true;
  mainPanel->OnSelectionMode(TopShopMainPanel::SelectionMode::Comparing);
}

void TopShopComparison::End() {
  if (!std::exchange(isOn, false)) return;
  for (const TopShopParentEntry* picked : *TopShopLogic::selectedEntries) {
    if (picked && picked->itemEntry) picked->itemEntry->OnCompare(false);
  }
  *ZazUrazLogic::selectedMenuBrand = ZazUrazDeepLink::Brand::None;
  ZazUrazLogic::ClearComparisonItems();
  mainPanel->OnSelectionMode(TopShopMainPanel::SelectionMode::Default);
}

void TopShopComparison::Pick(const Item& item) {
  TopShopParentEntry* entry = mainPanel->grid->FindEntryForItem(item);
  if (!entry) return;
  // Toggles the item and tells whether it is picked now.
  const bool isPicked = ZazUrazLogic::SelectedComparisonItem(entry->currentItem);
  auto& picks = *TopShopLogic::selectedEntries;
  // Removing the entry first rules out duplicates. Dropping picks whose tiles are gone matters to
  // MarkPicks, which doesn't test for null.
  std::erase_if(picks, [entry](const TopShopParentEntry* pick) { return !pick || pick == entry; });
  if (isPicked) picks.emplace_back(entry);
  if (entry->itemEntry) entry->itemEntry->OnCompare(isPicked);
  MarkPicks();
}

void TopShopComparison::UnpickSecond() {
  const auto& picks = *TopShopLogic::selectedEntries;
  const TopShopParentEntry* second = isOn && picks.size() == 2 ? picks.back() : nullptr;
  if (second) Pick(*second->currentItem);
}

void TopShopComparison::MarkPicks() {
  // Numbers follow the order of picking: if 1 is unpicked, the former 2 becomes 1.
  for (int number = 1; const TopShopParentEntry* pick : *TopShopLogic::selectedEntries) {
    if (pick->itemEntry) pick->itemEntry->SetCompareCount(number);
    ++number;
  }
}

void TopShopComparison::Destroyed() { ZazUrazLogic::ClearComparisonItems(); }
