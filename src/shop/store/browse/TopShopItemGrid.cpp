/*
 * Lays a page out as a row of cells of fixed width, for item tiles or wider billboards, and keeps
 * tiles only near the visible part. AddItems creates the cells, DisplayMore fits the scroll area
 * and fills the view, and a polling routine updates the tiles when the view has moved. Positions
 * follow from the number of entries already there, so DeleteEntries has to come before the next
 * page is added.
 */
#include "shop/store/browse/TopShopItemGrid.h"

#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemList.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/tiles/TopShopBundleCardEntry.h"
#include "shop/store/tiles/TopShopParentEntry.h"
#include "ui/ClickListener.h"

static constexpr int itemGridWidth = 290, bundleGridWidth = 830;  // of a cell, with the gap to the next one
static constexpr int itemEntryBuffer = 4;                         // cells beside the view that have their tiles
static constexpr int gridMargins = 32;
static constexpr std::size_t cellsInFirstView = 5;

static void PutIntoCell(GameObject& object, std::size_t index, int cellWidth) {
  object.Find<Widget>()->SetAnchorOffset(Side::Left, int(index) * cellWidth);
}
void TopShopItemGrid::Init(const Ref<ClickListener>& clicks) {
  clickListener = clicks;
  StartItemListUpdates();
}
// Ten item cells need 10 * 290 + 32 = 2932. The view also returns to the start, so this is for a
// new page, not for one being scrolled.
void TopShopItemGrid::FitGrid(std::size_t cells, int cellWidth) {
  itemGrid->SetWidth(int(cells) * cellWidth + gridMargins);
  scrollViewPanel->Refresh();
  itemScrollView->ResetPosition();
}

// Sorts the current items instead of restoring the original copies, which don't know of later purchases.
static void RestoreLoadedOrder(ItemList& list) {
  if (!*ZazUrazLogic::originalItemsList) return;
  // Maps each item to its place in the loaded list. With A, B loaded and C, B, A at present, the
  // places are A 0, B 1 and C 2.
  std::map<std::pair<Guid, std::string>, std::size_t> places;
  for (const auto& item : (*ZazUrazLogic::originalItemsList)->items) {
    places.try_emplace({item->id, item->pathName}, places.size());
  }
  // Items that the loaded list lacks come last, in their present order. This also gives every item
  // a place, so the lookup in the sort can't fail.
  for (const auto& item : list.items) places.try_emplace({item->id, item->pathName}, places.size());
  std::ranges::sort(list.items, {}, [&](const auto& item) { return places.at({item->id, item->pathName}); });
}

// A quick order wins over the order of the filter screen. If both are None or Recommended, the
// loaded order is restored, which needs an item list to be set.
static void SortByFilterData(const TopShopFilterData& filterData) {
  const QuickItemSortOrder quickOrder = filterData.quickFilterOrder;
  const ItemSortOrder order = filterData.itemSortOrder;
  if (quickOrder != QuickItemSortOrder::None && quickOrder != QuickItemSortOrder::Recommended) {
    ZazUrazLogic::SortBy(quickOrder);
  } else if (order != ItemSortOrder::None && order != ItemSortOrder::Recommended) {
    ZazUrazLogic::SortBy(order);
  } else {
    RestoreLoadedOrder(**ZazUrazLogic::itemsList);
  }
}

void TopShopItemGrid::AddItems(const TopShopFilterData& filterData) {
  // Sorts the global list in place, so it comes before the filtered items are taken.
  SortByFilterData(filterData);
  for (auto& item : TopShopLogic::GetFilteredItemList(filterData)) AddItemEntry(std::move(item));
}

Routine TopShopItemGrid::DisplayMore() {
  // Keeps the polling routine from updating tiles during the frame in which the new layout
  // settles.
  buidingDisplayList = true;
  FitGrid(allItemEntries.size(), itemGridWidth);
  co_await NextFrame();
  buidingDisplayList = false;
  UpdateDisplayList();
}

void TopShopItemGrid::AddItemEntry(std::shared_ptr<Item> item) {
  const std::size_t index = allItemEntries.size();
  const auto entry = Instantiate(itemEntryPrefab, itemGrid->gameObject)->Add<TopShopParentEntry>();
  entry->gameObject->name = "ItemEntry_" + std::to_string(index);
  entry->Init(std::move(item));
  PutIntoCell(*entry->gameObject, index, itemGridWidth);
  // Cells 0 to 4 start active; SwitchOnNearPlaces switches the others on when they come near.
  entry->gameObject->SetActive(index < cellsInFirstView);
  entry->UpdateEmptyView(index < cellsInFirstView);
  allItemEntries.push_back(entry);
}

void TopShopItemGrid::AddBillboards(const std::vector<Billboard>& billboards) {
  for (const Billboard& billboard : billboards) {
    const Ref<GameObject> object = Instantiate(bundleCardPrefab, itemGrid->gameObject);
    // The size before the card is added gives its position, and the size after it the number in
    // its name. The first card lies at 0 and is called BillboardEntry_1.
    PutIntoCell(*object, bundleEntries.size(), bundleGridWidth);
    const auto& card = bundleEntries.emplace_back(PartOf<TopShopBundleCardEntry>(object));
    object->name = "BillboardEntry_" + std::to_string(bundleEntries.size());
    card->Init(billboard, TopShopBundleCardEntry::billboardCategory);
    clickListener->Attach(card->purchaseButton);
  }
  FitGrid(bundleEntries.size(), bundleGridWidth);
}

void TopShopItemGrid::DeleteEntries() {
  // The lists are emptied before the objects are destroyed, and the click listener lets go of each
  // tile's container and each card's button first.
  for (const auto& entry : std::exchange(allItemEntries, {})) {
    if (entry->HasItemEnabled()) clickListener->Detach(entry->itemContainer);
    entry->gameObject->Destroy();
  }
  for (const auto& card : std::exchange(bundleEntries, {})) {
    clickListener->Detach(card->purchaseButton);
    card->gameObject->Destroy();
  }
  FitGrid(0, itemGridWidth);
}
// A cell with a tile stays active until the tile has been removed.
void TopShopItemGrid::SwitchOnNearPlaces() {
  const Vector4 view = scrollViewPanel->FinalClipRegion();
  // The middle of the view, counted in cells from the left edge of the content.
  const float middle = (view.x - itemScrollView->Bounds().min.x) / itemGridWidth;
  // Half the view plus the buffer and one more cell. A view 1160 wide reaches 2 + 4 + 1 = 7 cells
  // to either side.
  const float reach = view.z / 2 / itemGridWidth + itemEntryBuffer + 1;
  // Counts the centers of the cells: 0.5, 1.5, 2.5 and so on.
  for (float cell = 0.5f; const auto& entry : allItemEntries) {
    const bool isNeeded = std::abs(cell++ - middle) <= reach || entry->HasItemEnabled();
    if (isNeeded != entry->gameObject->IsActive()) entry->gameObject->SetActive(isNeeded);
  }
  scrollViewPanel->Refresh();
}
void TopShopItemGrid::UpdateDisplayList() {
  // Cells are switched on before the tiles are updated. The view is then remembered, so that
  // polling can tell whether it has moved since.
  SwitchOnNearPlaces();
  viewOfTiles = scrollViewPanel->FinalClipRegion();
  TopShopLogic::UpdateItemEntries(allItemEntries, *scrollViewPanel, *clickListener, itemGridWidth * itemEntryBuffer);
}

// Polls the view, because the mouse wheel and the scroll bar move it without a drag or momentum.
Routine TopShopItemGrid::UpdateDisplayItems() {
  while (true) {
    co_await Seconds(TopShopLogic::kItemUpdateFrequency);
    const bool hasMoved = scrollViewPanel->FinalClipRegion() != viewOfTiles;
    // If the update is held back, viewOfTiles stays as it was, so a later poll still notices the
    // movement.
    if (hasMoved && !allItemEntries.empty() && !buidingDisplayList) UpdateDisplayList();
  }
}
void TopShopItemGrid::StartItemListUpdates() {
  if (!itemUpdateRoutine) itemUpdateRoutine = StartRoutine(UpdateDisplayItems());
}
void TopShopItemGrid::StopItemListUpdates() {
  if (itemUpdateRoutine) std::exchange(itemUpdateRoutine, nullptr)->Stop();
}

// The end of a sale or of a limited item's time in the store. Sales that were over when the item was loaded are
// ignored.
DateTime TopShopItemGrid::EndOfOffer(const Item& item) {
  // A limited item's own time goes before any sale, and it may still lie in the future.
  if (item.isLimitedApparelItem && item.utcNextRefreshTime > DateTime()) return item.utcNextRefreshTime;
  // A sale that is still running counts as having no end yet, so it gives the latest possible
  // time.
  return item.IsSaleOver() && item.discount->secondsRemaining > 0 ? item.discount->RefreshTime() : DateTime::Latest();
}
DateTime TopShopItemGrid::EndOfLastOffer() const {
  std::optional<DateTime> last;
  for (const auto& entry : allItemEntries) {
    const DateTime end = EndOfOffer(*entry->currentItem);
    // Only ends that have passed count, and an empty optional is less than any time. Ends at
    // 10:00, 10:05 and 11:00, seen at 10:06, give 10:05.
    if (end <= DateTime::UtcNow()) last = std::max(last, std::optional(end));
  }
  return last.value_or(DateTime::Latest());
}

TopShopParentEntry* TopShopItemGrid::FindEntryForItem(const Item& item) const {
  for (const auto& entry : allItemEntries) {
    if (entry->ContainsItem(item)) return entry;
  }
  return nullptr;
}
void TopShopItemGrid::CenterOnItemEntry(const TopShopParentEntry* entry) {
  const auto found = std::ranges::find_if(allItemEntries, [entry](TopShopParentEntry* one) { return one == entry; });
  const bool isBeyondFirst = found != allItemEntries.end() && found != allItemEntries.begin();
  // The first entry gives 0 and the last one 1; the third of five gives 2 / 4 = 0.5. An unknown
  // entry scrolls to the start. A single entry gives 0 too, without a division by zero.
  const float share = isBeyondFirst ? float(found - allItemEntries.begin()) / float(allItemEntries.size() - 1) : 0;
  itemScrollView->SetDragAmount(share, 0);
}

TopShopBundleCardEntry* TopShopItemGrid::GetBundleCard(const GameObject* clicked) const {
  for (const auto& card : bundleEntries) {
    // Compares with the button's object, because the button is what AddBillboards attached to the
    // listener.
    if (card->purchaseButton->gameObject == clicked) return card;
  }
  return nullptr;
}
