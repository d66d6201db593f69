/*
 * Holds the operations on the state that the store's screens share. A loaded list enters through
 * `SetItemList`, which keeps a copy for undoing, may select the first item and so moves
 * `currentShelf` to that item's department. Sorts change the displayed list in place, while
 * filters only set a flag; both raise `OnItemListChange` so that screens can redraw. Comparison
 * picks and the texture generator are kept apart from the list and outlive a change of it.
 */
#include "shop/catalogue/ZazUrazLogic.h"

#include <algorithm>

#include "core/strings/EnumConverter.h"
#include "engine/data/Text.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "net/api/catalogue/GetRentalCostRequest.h"
#include "services/EventLogic.h"
#include "shop/catalogue/DepartmentTexts.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/ItemOrder.h"
#include "shop/store/TopShopLogic.h"
#include "ui/PanelTextureGenerator.h"

namespace ZazUrazLogic {
// An `Apparel` link opens a department but names no item, so it counts like no link at all.
bool DisregardDeepLink() { return *deepLink == DeepLink::None || *deepLink == DeepLink::Apparel; }

std::string PanelTitle() {
  return ToUpper(currentShelf->department == ZazUrazDepartment::Clubs
                     ? EnumConverter::ItemCategoryToLocalizedString(currentShelf->category)
                     : EnumConverter::ZazUrazDepartmentToLocalizedString(currentShelf->department));
}

// ---- Item list
void SetItemList(std::shared_ptr<ItemList> list) {
  *itemsList = std::move(list);
  // The copy must be made before anything sorts the new list, or a reset would bring back the
  // sorted order.
  CacheItemList();
  // `previousItem` is set here as well, because `SetSelectedItem` leaves it alone when the first
  // item is already the selected one.
  if (*itemsList && !(*itemsList)->items.empty() && DisregardDeepLink()) {
    *previousItem = *selectedItem;
    SetSelectedItem((*itemsList)->items.front());
  }
  *deepLink = DeepLink::None;
}

void CacheItemList() {
  // A null list leaves the earlier copy in place.
  if (*itemsList) *originalItemsList = std::make_shared<ItemList>((*itemsList)->Clone());
}

// The copy itself becomes the displayed list, and `SetItemList` clones it anew, so later sorts
// don't touch the copy.
void ResetItemListToOriginal() { SetItemList(*originalItemsList); }

// No item is removed from the list here. The flag only takes effect where items are tested against
// it, as in `ClassicStore::IsFilteredOut`.
static void SetFilter(bool& filter, bool hide) {
  filter = hide;
  previousItem->reset();
  OnItemListChange->Raise();
}
void HideOwnedItems(bool hide) { SetFilter(*hideOwnedItems, hide); }
void HideLockedItems(bool hide) { SetFilter(*hideLockedItems, hide); }

template <class Order>
static void SortLists(Order order) {
  // The cached coin gear is sorted even when it isn't on display, so it appears in the chosen
  // order when it is next shown.
  if (*coinGearItemList) ItemOrder::Sort((*coinGearItemList)->items, order);
  if (!*itemsList) return;
  ItemOrder::Sort((*itemsList)->items, order);
  OnItemListChange->Raise();
}
void SortBy(ItemSortOrder order) {
  *currentSortMethod = order;
  SortLists(order);
}
// A quick sort doesn't change `currentSortMethod`, which keeps the last regular order.
void SortBy(QuickItemSortOrder order) { SortLists(order); }

template <class Test>
static std::shared_ptr<Item> FindListed(const Test& test) {
  if (!*itemsList) return nullptr;
  const auto& items = (*itemsList)->items;
  const auto found = std::ranges::find_if(items, [&](const auto& item) { return test(*item); });
  return found == items.end() ? nullptr : *found;
}
std::shared_ptr<Item> GetItem(std::string_view gearCode) {
  return FindListed([&](const Item& item) { return item.pathName == gearCode; });
}
std::shared_ptr<Item> GetItem(const Guid& id) {
  return FindListed([&](const Item& item) { return item.id == id; });
}
std::shared_ptr<Item> GetItemViaGameObjectId(std::string_view gameObjectId) {
  return FindListed([&](const Item& item) { return item.gameObjectId == gameObjectId; });
}
bool ItemListContainsBrand(std::string_view brandCode) {
  return FindListed([&](const Item& item) { return item.brand && item.brand->brandCode == brandCode; }) != nullptr;
}

// ---- Selected item
void SetSelectedItem(std::shared_ptr<Item> item) {
  // Selecting the same item again must not overwrite `previousItem`, or `SwapItem` would have
  // nothing to go back to.
  if (item != *selectedItem) *previousItem = *selectedItem;
  *selectedItem = std::move(item);
  if (*selectedItem) {
    SetDepartmentFromItem(**selectedItem);
  } else {
    // Clearing the selection also forgets the previous item, so a later swap can't bring it back.
    previousItem->reset();
  }
}

void SetDepartmentFromItem(const Item& item) {
  currentShelf->department = GetDepartmentFromItem(item);
  // Only clubs are split by category here; for other departments the category stays as it was.
  if (currentShelf->department != ZazUrazDepartment::Clubs) return;
  // The store may list a club as a plain `Item` with its stats in `clubStats`.
  const ClubStats* club = dynamic_cast<const Item::Club*>(&item);
  if (!club && item.clubStats) club = &*item.clubStats;
  if (club) currentShelf->category = GetItemCategory(club->clubType);
}

void SwapItem() {
  // The argument is a copy, so it survives when `SetSelectedItem` overwrites `previousItem` with
  // the current item. Without a previous item, the swap clears the selection.
  SetSelectedItem(*previousItem);
  OnItemSwap->Raise();
}

// ---- Comparison
static bool IsPickOf(const std::shared_ptr<Item>& pick, const Item& item) { return pick && pick->id == item.id; }

bool SelectedComparisonItem(const std::shared_ptr<Item>& item) {
  // The pairs hold references, so changing `pick` below changes the shared entries themselves.
  const std::pair<std::shared_ptr<Item>&, const char*> picks[] = {{*selectedEntry1, "FirstItemCompare"},
                                                                  {*selectedEntry2, "SecondItemCompare"}};
  // Both entries are checked for removal before one is filled. With the first empty and the item
  // in the second, filling first would enter the item twice.
  for (const auto& [pick, event] : picks) {
    if (!IsPickOf(pick, *item)) continue;
    pick.reset();
    return false;
  }
  for (const auto& [pick, event] : picks) {
    if (pick) continue;
    pick = item;
    EventLogic::LogTopShopCompareEvent(event, item->gameObjectId);
    return true;
  }
  // With two other items already picked, the new one is ignored.
  return false;
}

bool IsSelectedComparisonItem(const Item& item) {
  return IsPickOf(*selectedEntry1, item) || IsPickOf(*selectedEntry2, item);
}

bool IsComparisonMode() { return *selectedEntry1 && *selectedEntry2; }

void ClearComparisonItems() {
  selectedEntry1->reset();
  selectedEntry2->reset();
  TopShopLogic::selectedEntries->clear();
}

// ---- Caches
void SetRentalPrices(const std::vector<RentalSetting>& settings) {
  *rentalPrices = std::make_shared<const std::vector<RentalSetting>>(settings);
}

static ProcessWide<Weak<PanelTextureGenerator>> textureGenerator;

// The generator is created on the first call and then reused, so `templateName` has no effect
// until `DestroyPanelTextureGenerator` has been called.
PanelTextureGenerator* GetPanelTextureGenerator(const std::string& templateName) {
  constexpr int capacity = 16, side = 256;
  if (!*textureGenerator) {
    const auto content = OpenPanel(templateName, PanelRoot::BaseWidth);
    *textureGenerator = PanelTextureGenerator::Create(content, capacity, side, side);
    content->DestroyNow();
  }
  return *textureGenerator;
}

void DestroyPanelTextureGenerator() {
  if (PanelTextureGenerator* generator = *textureGenerator) generator->Destroy();
  *textureGenerator = nullptr;
}
}  // namespace ZazUrazLogic
