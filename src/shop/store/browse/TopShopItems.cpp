// What the player does with a page of the store: opening items, comparing and filtering them; and My Offers.
#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetItemsByCategoryRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "services/EventLogic.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/browse/TopShopFilterCommand.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/card/TopShopDetailCardCommand.h"
#include "shop/store/offers/TopShopMyOffersCommand.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"
#include "shop/store/tiles/TopShopItemEntry.h"
#include "shop/store/tiles/TopShopParentEntry.h"

static constexpr double secondsToSeeSecondPick = 0.15;

// A click opens the item's card at once, unless the player is comparing. Then it first updates the
// picks, and the card opens only if IsComparisonMode() holds afterwards; otherwise the click just
// marks the tile.
Routine TopShopCommand::HandleItem(Ref<TopShopItemEntry> tile) {
  // Held in a local because the routine may pause below, and the tile could show another item by
  // then.
  const std::shared_ptr<Item> item = tile->currentItem;
  shopData->SetItem(item);
  if (isComparing) {
    UpdateSelection(item);
    if (!ZazUrazLogic::IsComparisonMode()) co_return;
    // Leaves the number on the newly picked tile visible for a moment before the card covers it.
    co_await Seconds(secondsToSeeSecondPick);
  }
  *ZazUrazLogic::selectedItem = item;
  // Started rather than awaited, so whoever awaits HandleItem is not held up for as long as the
  // card stays open.
  StartRoutine(ShowDetails());
}

// Runs the card until it closes, puts the page's state back and then acts on the result. A
// purchase, a rental or a chosen recommendation leads to a reload; other results leave the tiles
// as they are.
Routine TopShopCommand::ShowDetails() {
  using CardResult = TopShopDetailCardCommand::Result;
  const Department department = *ZazUrazLogic::currentDepartment;
  const ItemCategory category = *ZazUrazLogic::selectedClubType;
  TopShopMyOffersPanel* offersPanel = myOffersCommand ? myOffersCommand->offersPanel : nullptr;
  // The local copy is compared with the member after the wait: if they differ, this card is no
  // longer the current one and its result must not touch the page.
  const auto card = cardCommand = TopShopDetailCardCommand::Create(this, shopData, mainPanel, offersPanel);
  co_await card->RunAndWait();
  if (card != cardCommand) co_return;  // a click has taken it away
  // The member is emptied as the card goes, since RefreshMyOffers waits for as long as cardCommand
  // is set.
  std::exchange(cardCommand, nullptr)->Destroy();
  // Selecting an item moves the catalogue to that item's shelf, but the page on show is still the same.
  *ZazUrazLogic::currentDepartment = department;
  *ZazUrazLogic::selectedClubType = category;
  // These pages are not reloaded, even after a purchase.
  if (deepLink == TopShopDeepLink::Deals || department == Department::None) co_return;

  // After two items were compared, the second goes through UpdateSelection again, just as a click
  // on its tile would send it. The list can hold null entries, hence the check.
  if (isComparing && TopShopLogic::selectedEntries->size() == 2) {
    const TopShopParentEntry* second = TopShopLogic::selectedEntries->back();
    if (second) UpdateSelection(second->currentItem);
  }
  // Taken over whatever the outcome, so the reload below and later filtering work on the data the
  // card leaves behind.
  shopData = card->shopData;
  const CardResult outcome = card->result;
  if (outcome != CardResult::Purchased && outcome != CardResult::Rented && outcome != CardResult::Recommendation) {
    co_return;
  }
  // Nothing suspends between the end of this wait and LockInput(), so no other routine can take
  // the lock in between.
  co_await Until([this] { return !IsInputLocked(); });
  LockInput();
  // With My Offers open, its lists are rebuilt for all three outcomes. Elsewhere only
  // Recommendation asks for the recommended page, while Purchased and Rented reload the current
  // department.
  co_await (myOffersCommand ? SetupMyOffers() : ItemReload(outcome == CardResult::Recommendation));
  UnlockInput();
}

Routine TopShopCommand::ItemReload(bool showRecommended) {
  ResetSelectionMode();  // the tiles that were picked are about to go
  // Apparel needs the gear progress first. If that fails, the old tiles stay, though comparing has
  // already ended.
  if (*ZazUrazLogic::currentDepartment == Department::Apparel && !co_await GetGearProgress()) co_return;
  if (!showRecommended) co_return co_await LoadItems(*ZazUrazLogic::currentDepartment);
  mainPanel->DeleteEntries();
  ItemTypeSelection(mainPanel->featuredButton, TopShopDeepLink::Recommended, "RecommendedAfterPurchase");
  ResetFilterData(true);
  // The entries have just been deleted, so the page must not count as loaded when ShowDealsPage
  // starts.
  isPageLoaded = false;
  co_await ShowDealsPage(mainPanel->subheaderRecommendationsButton, ItemCategory::Recommended);
}

// Loads the shelf that the recommended item belongs to, shows the recommendations and opens the
// item's card. Without a recommended item it returns before anything on the page changes.
Routine TopShopCommand::LoadRecommended() {
  const std::shared_ptr<Item> item = shopData->recommendedItem;
  if (!item) co_return;
  const Department department = ZazUrazLogic::GetDepartmentFromItem(*item);
  ClearContentCommands();
  SetSectionsToLoad(department, item->itemCategory);
  co_await LoadItems(department);
  shopData->SetRecommendedItemAsItem();
  mainPanel->SetCategorySelection(mainPanel->featuredButton);
  co_await mainPanel->SetRecommended();
  co_await mainPanel->DisplayMore();
  *ZazUrazLogic::selectedItem = item;
  StartRoutine(ShowDetails());
}

// ---- Comparing

void TopShopCommand::SetSelectionMode() {
  const Department department = *ZazUrazLogic::currentDepartment;
  // Returning before the log call means that an event is recorded only when comparing really
  // starts.
  if (isComparing || !TopShopLogic::OffersComparison(department)) return;
  EventLogic::LogTopShopCompareEvent("CompareClicked", NameOf(department));
  isComparing = true;
  mainPanel->OnSelectionMode(TopShopMainPanel::SelectionMode::Comparing);
}

void TopShopCommand::ResetSelectionMode() {
  // The exchange makes repeated calls harmless, so ItemReload can call this without asking whether
  // a comparison is on.
  if (!std::exchange(isComparing, false)) return;
  // The marks come off before ClearComparisonItems(), while the picks can still be reached through
  // this list.
  for (const TopShopParentEntry* picked : *TopShopLogic::selectedEntries) {
    if (picked && picked->itemEntry) picked->itemEntry->OnCompare(false);
  }
  *ZazUrazLogic::selectedMenuBrand = ZazUrazDeepLink::Brand::None;
  ZazUrazLogic::ClearComparisonItems();
  mainPanel->OnSelectionMode(TopShopMainPanel::SelectionMode::Default);
}

// Brings the list of picks, the tile's mark and the numbers on the tiles into line with
// ZazUrazLogic. An item without a tile in the grid is ignored, and ZazUrazLogic is then not asked
// about it.
void TopShopCommand::UpdateSelection(const std::shared_ptr<Item>& item) {
  TopShopParentEntry* entry = mainPanel->FindEntryForItem(*item);
  if (!entry) return;
  const bool isPicked = ZazUrazLogic::SelectedComparisonItem(item);
  auto& picks = *TopShopLogic::selectedEntries;
  // Removing the entry first keeps it from being listed twice. Null entries go too, which is why
  // the loop below can use each pick unchecked.
  std::erase_if(picks, [entry](const TopShopParentEntry* pick) { return !pick || pick == entry; });
  if (isPicked) picks.emplace_back(entry);
  if (entry->itemEntry) entry->itemEntry->OnCompare(isPicked);
  // Numbers follow the order of picking and close up after a removal: with A as 1 and B as 2,
  // dropping A leaves B as 1.
  for (int number = 1; const TopShopParentEntry* pick : picks) {
    if (pick->itemEntry) pick->itemEntry->SetCompareCount(number);
    ++number;
  }
}

// ---- Filtering

Routine TopShopCommand::RunFilter() {
  using FilterResult = TopShopFilterCommand::CommandResult;
  EventLogic::LogTopShopFilterEvent("FilterClicked", NameOf(*ZazUrazLogic::currentDepartment));
  const auto screen = co_await Call(TopShopFilterCommand::Create(this, shopData->filterData));
  // Going back leaves the filter, the quick filters and the grid untouched.
  if (screen->result == FilterResult::Back) co_return;
  ResetQuickFilters();
  shopData->filterData = screen->filterData;
  co_await RebuildGrid();
  shopData->filterData.CachePreferences();
  // The screen can also be confirmed with nothing filtered, so the mark follows the resulting
  // data.
  shopData->filterData.HasFilteringEnabled() ? mainPanel->FilterOn() : mainPanel->FilterOff();
}

// Recommended is stored as the sort order, the others as a quick filter, one at a time. Switching
// Recommended on clears the quick filter; switching it off leaves itemSortOrder as it was.
Routine TopShopCommand::HandleQuickFilter(QuickItemSortOrder order, bool isOn) {
  EventLogic::LogTopShopFilterEvent("QuickSortClicked", NameOf(order));
  TopShopFilterData& filter = shopData->filterData;
  const bool isRecommended = order == QuickItemSortOrder::Recommended;
  if (isOn && isRecommended) filter.itemSortOrder = ItemSortOrder::Recommended;
  filter.quickFilterOrder = isOn && !isRecommended ? order : QuickItemSortOrder::None;
  if (!filter.HasFilteringEnabled()) mainPanel->FilterOff();
  co_await RebuildGrid();
}

void TopShopCommand::ResetQuickFilters() {
  shopData->filterData.quickFilterOrder = QuickItemSortOrder::None;
  mainPanel->UpdateQuickFilters();
}
void TopShopCommand::ResetFilterData(bool clampContent) {
  // Every field except clampContent returns to its default, the sort order and quick filter
  // included.
  shopData->filterData = {.clampContent = clampContent};
  mainPanel->FilterOff();
}

// ---- My Offers

Routine TopShopCommand::SetupMyOffers() {
  ClearContentCommands();
  *ZazUrazLogic::selectedClubType = ItemCategory::Recommended;
  mainPanel->SetForItemReload();
  mainPanel->CompareOff();
  mainPanel->Hide(false);
  // Kept in a local while the shop's items load, then moved into the command.
  Items rentalItems = co_await GetDiscountClubs();
  // Must precede GetFilteredItemList below, or the filter of the previous page would thin out the
  // offers.
  ResetFilterData(true);
  co_await LoadShopItems(Department::Accessories);
  mainPanel->ShowScrollBar(false);

  myOffersCommand = TopShopMyOffersCommand::Create(this, TopShopLogic::GetFilteredItemList(shopData->filterData),
                                                   std::move(rentalItems));
  myOffersCommand->onComplete.Add(this, &TopShopCommand::OnOffersComplete);
  // Clicks on the offers' tiles are passed to the store's own click handling, and dropped while
  // input is locked.
  myOffersCommand->OnItemClick.Add(this, [this](GameObject* tile) {
    if (!IsInputLocked()) click->FakeClick(tile);
  });
  myOffersCommand->OnPanelRefresh.Add(this, [this] {
    myOffersCommand->offersPanel->IsEmpty() ? mainPanel->NoResultsTweenOn() : mainPanel->NoResultsTweenOff();
  });
  // Runs last, so that the handlers above are already in place for anything it raises.
  myOffersCommand->Run();
}

// A failed request shows no message and yields an empty list, so My Offers still opens, without
// rental items.
RoutineOf<TopShopCommand::Items> TopShopCommand::GetDiscountClubs() {
  const auto request = New<GetItemsByCategoryRequest>(ItemCategory::Sales);
  request->filter = ItemFilter::PostRentalDiscount;
  request->topShop = request->thumbnails = true;
  const auto runner = ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.getItems"));
  runner->showFailureMessage = false;
  co_await Call(runner);
  co_return runner->result == ExecuteRequestCommand::Result::Success ? request->response->items : Items();
}

void TopShopCommand::HideContent(bool hide) {
  mainPanel->Hide(hide);
  if (myOffersCommand && myOffersCommand->offersPanel) myOffersCommand->offersPanel->Hide(hide);
}

// Only a deep link closes the store. Its result and link are stored before Exit(), so they are
// ready for whoever reads them afterwards.
void TopShopCommand::OnOffersComplete(BaseCommand* /*command*/) {
  if (!myOffersCommand || myOffersCommand->result != TopShopMyOffersCommand::Result::DeepLink) return;
  result = Result::DeepLink;
  resultLink = myOffersCommand->returnLink;
  Exit();
}

void TopShopCommand::OnPlayerUpdate(Player& /*player*/) {
  // Several updates in a row start one routine: the first sets the flag and later ones find it
  // set. Without My Offers the flag is not touched.
  if (myOffersCommand && !std::exchange(areOffersStale, true)) StartRoutine(RefreshMyOffers());
}

// A purchase changes the player before its receipt is shown, so the page waits until the card has closed. Nor
// is an offer taken away while the player reads it.
Routine TopShopCommand::RefreshMyOffers() {
  co_await NextFrame();
  co_await Until([this] {
    const bool isReading = cardCommand || (myOffersCommand && myOffersCommand->IsOfferOpen());
    return !isReading && !IsInputLocked();
  });
  // The flag may have been cleared during the wait, and then no rebuild is due.
  if (!areOffersStale) co_return;
  LockInput();
  co_await SetupMyOffers();
  UnlockInput();
}
