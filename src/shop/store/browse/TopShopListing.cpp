/*
 * Loads the store's current shelf and keeps the filter and order under which the grid shows it.
 * Callers edit the one filter in shopData through Filter(), then RebuildGrid redraws from it, or
 * LoadItems fetches the list first. While a link is shown, the player's own filter waits in
 * ownFilter, from BeginLink until EndLink or until a new choice replaces it. A background reload
 * is held in renewal so that it can be cancelled.
 */
#include "shop/store/browse/TopShopListing.h"

#include "services/EventLogic.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/ZazUrazLoaderCommand.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/browse/TopShopComparison.h"
#include "shop/store/browse/TopShopFilterCommand.h"
#include "shop/store/browse/TopShopItemGrid.h"
#include "shop/store/browse/TopShopMainPanel.h"

void TopShopListing::Init(TopShopCommand* ofStore, TopShopMainPanel* panel, TopShopComparison* compared,
                          const std::shared_ptr<TopShopData>& data) {
  store = ofStore;
  mainPanel = panel;
  comparison = compared;
  shopData = data;
}

TopShopFilterData& TopShopListing::Filter() { return shopData->filterData; }

void TopShopListing::PreparePanelForReload() {
  BeginLink();
  mainPanel->SetForItemReload();
}

void TopShopListing::BeginLink() {
  // Brands are cleared before the copy is made, so the stored filter has none. If a second link
  // follows the first, the existing copy stays, as Filter() then holds the first link's settings.
  Filter().selectedBrands.clear();
  if (!ownFilter) ownFilter = Filter();
}
void TopShopListing::EndLink() {
  auto own = std::exchange(ownFilter, std::nullopt);
  // The copy is dropped either way, but it is put back only if the current filter hides or narrows
  // something.
  if (!own || !Filter().HasFilteringEnabled()) return;
  // The player may have moved to another shelf since the copy was made, so the current one is
  // kept.
  own->shelf = Filter().shelf;
  Filter() = *own;
  isPageLoaded = false;  // the grid still shows the link's filters
  MarkFilter();
}
void TopShopListing::MarkFilter() {
  if (Filter().HasFilteringEnabled()) {
    mainPanel->FilterOn();
  } else {
    mainPanel->FilterOff();
  }
}

void TopShopListing::SetSectionsToLoad(Shelf shelf) {
  comparison->End();
  isPageLoaded = false;
  Filter().shelf = shelf;
  // Comes after the new shelf is set, because it passes that shelf to the panel.
  ResetQuickFilters();
}

RoutineOf<bool> TopShopListing::LoadShelf(Shelf shelf) {
  SetSectionsToLoad(shelf);
  return RunLoader(true);
}
RoutineOf<bool> TopShopListing::RunLoader(bool displayLoader) {
  const TopShopFilterData& page = Filter();
  const auto loader =
      co_await Call(ZazUrazLoaderCommand::CreateForTopShop(store, page.shelf, page.itemSortOrder, displayLoader));
  // Remembered so that ShowNewOrder can tell whether the list already has the recommended order.
  loadedOrder = page.itemSortOrder;
  isPageLoaded = loader->result == ZazUrazLoaderCommand::Result::Success;
  // After a failure the loader keeps the previous page's list, which must not show under this tab.
  if (!isPageLoaded || !*ZazUrazLogic::itemsList) ZazUrazLogic::SetItemList(std::make_shared<ItemList>());
  co_return isPageLoaded;
}

Routine TopShopListing::LoadShopItems() {
  mainPanel->SetForItemReload();
  co_await RunLoader(false);
  mainPanel->DisplayItemLoader(false);
  TopShopFilterData& page = Filter();
  if (TopShopLogic::OffersComparison(page.shelf.department)) page.clampContent = true;
  if (page.shelf.department == Department::Apparel) page.hideOwned = false;
}
Routine TopShopListing::LoadItems() {
  co_await LoadShopItems();
  co_await RebuildGrid();
}
static bool HasEndedOffer(const ItemList* list) {
  // One time is used for the whole list. Items without an offer end at `Latest` and so never count
  // as ended.
  return list && std::ranges::any_of(list->items, [now = DateTime::UtcNow()](const auto& item) {
           return TopShopItemGrid::EndOfOffer(*item) <= now;
         });
}
RoutineOf<bool> TopShopListing::Renew() {
  const auto loader = ZazUrazLoaderCommand::CreateForTopShop(store, Filter().shelf, Filter().itemSortOrder, false);
  loader->isUnasked = true;
  renewal = loader;
  co_await loader->RunAndWait();
  // StopRenewal may have run during the wait, so the loader must still be the current one. This is
  // read before the call below empties the member.
  const bool isThere = renewal == loader && loader->result == ZazUrazLoaderCommand::Result::Success;
  StopRenewal();
  // A list that still holds an ended offer counts as not renewed; an offer ending at this very
  // moment is ended too.
  co_return isThere && !HasEndedOffer(ZazUrazLogic::itemsList->get());
}
// Cancels a background reload, because its list may no longer belong to the current page.
void TopShopListing::StopRenewal() {
  if (renewal) std::exchange(renewal, nullptr)->Destroy();
}
Routine TopShopListing::RebuildGrid() { return mainPanel->ChangeMainCategory(Filter()); }

// Only the server knows the recommended order, so the list is reloaded.
Routine TopShopListing::ShowNewOrder() {
  const ItemSortOrder order = Filter().itemSortOrder;
  // Going from another order to Recommended reloads; going from Recommended to another order only
  // rebuilds.
  return order == ItemSortOrder::Recommended && order != loadedOrder ? LoadItems() : RebuildGrid();
}

// ---- Filters and orders

Routine TopShopListing::RunFilter() {
  using FilterResult = TopShopFilterCommand::CommandResult;
  EventLogic::LogTopShopFilterEvent("FilterClicked", NameOf(Filter().shelf.department));
  const auto screen = co_await Call(TopShopFilterCommand::Create(store, Filter()));
  if (screen->result == FilterResult::Back) co_return;
  ResetQuickFilters();
  Filter() = screen->filterData;
  // What the player confirms here is now their own filter, so EndLink must not bring the older one
  // back.
  ownFilter.reset();
  co_await ShowNewOrder();
  Filter().CachePreferences();
  MarkFilter();
}

Routine TopShopListing::ShowLocked() {
  // During a link both filters are changed, the visible one and the player's own. Only the latter
  // is cached, which keeps the link's settings out of the preferences.
  TopShopFilterData& own = ownFilter ? *ownFilter : Filter();
  own.hideLocked = Filter().hideLocked = false;
  own.CachePreferences();
  mainPanel->FilterOn();
  return RebuildGrid();
}

Routine TopShopListing::HandleQuickFilter(QuickItemSortOrder order, bool isOn) {
  EventLogic::LogTopShopFilterEvent("QuickSortClicked", NameOf(order));
  TopShopFilterData& filter = Filter();
  const bool isRecommended = order == QuickItemSortOrder::Recommended;
  if (isOn && isRecommended) filter.itemSortOrder = ItemSortOrder::Recommended;
  filter.quickFilterOrder = isOn && !isRecommended ? order : QuickItemSortOrder::None;
  if (!filter.HasFilteringEnabled()) mainPanel->FilterOff();
  // Recommended may need a reload here, while the other quick orders work on the loaded list.
  co_await ShowNewOrder();
}

void TopShopListing::ResetQuickFilters() {
  Filter().quickFilterOrder = QuickItemSortOrder::None;
  mainPanel->ShowShelf(Filter().shelf);
}
void TopShopListing::ResetFilterData(bool clampContent) {
  ownFilter.reset();
  // The shelf is carried over, as the page stays the same; all else but clampContent returns to
  // its default.
  Filter() = {.shelf = Filter().shelf, .clampContent = clampContent};
  mainPanel->FilterOff();
}
