#include "shop/store/browse/TopShopPages.h"

#include "avatar/BrandLogic.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetBillboardsRequest.h"
#include "net/api/catalogue/GetItemsByCategoryRequest.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLoaderCommand.h"
#include "shop/gear/GearProgressCommand.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/browse/TopShopComparison.h"
#include "shop/store/browse/TopShopFilterCommand.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/offers/TopShopMyOffersCommand.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"

namespace {
using StoreTab = TopShopMainPanel::Tab TopShopMainPanel::*;
using Panel = TopShopMainPanel;
using Department = ZazUrazLogic::ZazUrazDepartment;

struct StorePage {
  StoreTab tab;
  const char *eventName, *eventFolder;
  ZazUrazLogic::Shelf shelf;
};
// clang-format off
constexpr StorePage storePages[] = {
    {&Panel::subheaderSpecialsButton,        "SpecialsClicked",        "Featured", {Department::None,        ItemCategory::None}},
    {&Panel::subheaderFlashSalesButton,      "FlashSalesClicked",      "Featured", {Department::Accessories, ItemCategory::Sales}},
    {&Panel::subheaderRecommendationsButton, "RecommendationsClicked", "Featured", {Department::Accessories, ItemCategory::Recommended}},
    {&Panel::subheaderDriversButton,         "DriversClicked",         "Clubs",    {Department::Clubs,       ItemCategory::Drivers}},
    {&Panel::subheaderWoodHybridsButton,     "WoodsHybridsClicked",    "Clubs",    {Department::Clubs,       ItemCategory::Woods_Hybrids}},
    {&Panel::subheaderIronsButton,           "IronsClicked",           "Clubs",    {Department::Clubs,       ItemCategory::Irons}},
    {&Panel::subheaderWedgesButton,          "WedgesClicked",          "Clubs",    {Department::Clubs,       ItemCategory::Wedges}},
    {&Panel::subheaderPuttersButton,         "PuttersClicked",         "Clubs",    {Department::Clubs,       ItemCategory::Putters}},
    {&Panel::subheaderSetsButton,            "ClubSetsClicked",        "Clubs",    {Department::Clubs,       ItemCategory::ClubSets}},
    {&Panel::subheaderBallsButton,           "PremiumBallsClicked",    "Balls",    {Department::Balls,       ItemCategory::PremiumBalls}},
    {&Panel::subheaderSponsoredBallsButton,  "SponsoredBallsClicked",  "Balls",    {Department::Balls,       ItemCategory::SponsoredBalls}},
    {&Panel::subheaderApparelButton,         "PacksAndGearClicked",    "Apparel",  {Department::Apparel,     ItemCategory::ZuzuGear}},
    {&Panel::subheaderBallEffectsButton,     "BallEffectsClicked",     "Other",    {Department::Accessories, ItemCategory::BallEffects}},
    {&Panel::subheaderEnhancementsButton,    "EnhancementsClicked",    "Other",    {Department::Accessories, ItemCategory::Enhancements}},
    {&Panel::subheaderPassesButton,          "PassesClicked",          "Other",    {Department::Accessories, ItemCategory::Passes}},
    {&Panel::subheaderMembershipsButton,     "MembershipsClicked",     "Other",    {Department::Accessories, ItemCategory::Subscriptions}},
};

struct StoreSection {
  StoreTab tab, firstPage;
  TopShopDeepLink link;
  const char* eventName;
  bool clampContent;
  Routine (Panel::*showRow)();
};
constexpr StoreSection storeSections[] = {
    {&Panel::featuredButton, &Panel::subheaderSpecialsButton,    TopShopDeepLink::Deals,   "DealsClicked",   true,  &Panel::SetDeals},
    {&Panel::clubsButton,    &Panel::subheaderDriversButton,     TopShopDeepLink::Clubs,   "ClubsClicked",   true,  &Panel::SetClubs},
    {&Panel::ballsButton,    &Panel::subheaderBallsButton,       TopShopDeepLink::Balls,   "BallsClicked",   true,  &Panel::SetBalls},
    {&Panel::apparelButton,  &Panel::subheaderApparelButton,     TopShopDeepLink::Apparel, "ApparelClicked", false, &Panel::SetApparel},
    {&Panel::otherButton,    &Panel::subheaderBallEffectsButton, TopShopDeepLink::Other,   "OthersClicked",  false, &Panel::SetOthers},
};
// clang-format on

template <class Row, std::size_t count>
const Row* FindRowOfTab(const Row (&rows)[count], const Panel& panel, const DynamicButton* tab) {
  for (const Row& row : rows) {
    if (static_cast<DynamicButton*>(panel.*row.tab) == tab) return &row;
  }
  return nullptr;
}
}  // namespace

void TopShopPages::Init(TopShopCommand* ofStore, TopShopMainPanel* panel, TopShopComparison* compared,
                        const std::shared_ptr<TopShopData>& data) {
  store = ofStore;
  mainPanel = panel;
  comparison = compared;
  shopData = data;
}

// ---- What the player presses

RoutineOf<bool> TopShopPages::HandleTab(Ref<DynamicButton> tab) {
  const StoreSection* pressed = FindRowOfTab(storeSections, *mainPanel, tab);
  if (!pressed) co_return false;
  ItemTypeSelection(tab, pressed->link, pressed->eventName);
  DynamicButton* firstPage = (*mainPanel).*pressed->firstPage;
  mainPanel->SetSubCategorySelection(firstPage);
  // The page may be the one on show, but not as it looks without the filter.
  const TopShopFilterData& filter = shopData->filterData;
  const bool wasFiltered = filter.HasFilteringEnabled() || filter.quickFilterOrder != QuickItemSortOrder::None;
  if (wasFiltered && pressed->link != TopShopDeepLink::Apparel) isPageLoaded = false;
  ResetFilterData(pressed->clampContent);

  const auto row = mainPanel->StartRoutine(((*mainPanel).*pressed->showRow)());
  co_await OpenPage(FindRowOfTab(storePages, *mainPanel, firstPage)->shelf);
  co_await row;
  co_return true;
}

Routine TopShopPages::HandleSubTab(Ref<DynamicButton> tab) {
  if (const auto brandCode = mainPanel->FindBrandOfTab(tab->gameObject)) {
    co_await LoadFilteredApparel(tab, *brandCode);
  } else if (const StorePage* page = FindRowOfTab(storePages, *mainPanel, tab)) {
    mainPanel->SetSubCategorySelection(tab);
    EventLogic::LogTopShopNavigationEvent(page->eventName, page->eventFolder);
    co_await OpenPage(page->shelf);
  }
}

void TopShopPages::ItemTypeSelection(DynamicButton* tab, TopShopDeepLink link, const std::string& eventName) {
  mainPanel->SetCategorySelection(tab);
  section = link;
  EventLogic::LogTopShopNavigationEvent(eventName);
}

void TopShopPages::ShowSection(TopShopDeepLink tab) {
  if (tab == TopShopDeepLink::Recommended) tab = TopShopDeepLink::Deals;
  for (const StoreSection& one : storeSections) {
    if (one.link != tab) continue;
    mainPanel->SetCategorySelection((*mainPanel).*one.tab);
    mainPanel->StartRoutine(((*mainPanel).*one.showRow)());
  }
}

void TopShopPages::EnterSection(TopShopDeepLink tab) {
  section = tab;
  ShowSection(tab);
}

Routine TopShopPages::RunFilter() {
  using FilterResult = TopShopFilterCommand::CommandResult;
  EventLogic::LogTopShopFilterEvent("FilterClicked", NameOf(shopData->filterData.shelf.department));
  const auto screen = co_await Call(TopShopFilterCommand::Create(store, shopData->filterData));
  if (screen->result == FilterResult::Back) co_return;
  ResetQuickFilters();
  shopData->filterData = screen->filterData;
  co_await RebuildGrid();
  shopData->filterData.CachePreferences();
  shopData->filterData.HasFilteringEnabled() ? mainPanel->FilterOn() : mainPanel->FilterOff();
}

Routine TopShopPages::HandleQuickFilter(QuickItemSortOrder order, bool isOn) {
  EventLogic::LogTopShopFilterEvent("QuickSortClicked", NameOf(order));
  TopShopFilterData& filter = shopData->filterData;
  const bool isRecommended = order == QuickItemSortOrder::Recommended;
  if (isOn && isRecommended) filter.itemSortOrder = ItemSortOrder::Recommended;
  filter.quickFilterOrder = isOn && !isRecommended ? order : QuickItemSortOrder::None;
  if (!filter.HasFilteringEnabled()) mainPanel->FilterOff();
  co_await RebuildGrid();
}

void TopShopPages::ResetQuickFilters() {
  shopData->filterData.quickFilterOrder = QuickItemSortOrder::None;
  mainPanel->ShowShelf(shopData->filterData.shelf);
}
void TopShopPages::ResetFilterData(bool clampContent) {
  shopData->filterData = {.shelf = shopData->filterData.shelf, .clampContent = clampContent};
  mainPanel->FilterOff();
}

// ---- The first page, and pages that have changed

Routine TopShopPages::SetForFlashSales() {
  noExistingFlashSales = (co_await GetClubsForCategory(ItemCategory::Sales)).empty();
  if (noExistingFlashSales) mainPanel->HideSalesTab();
}

Routine TopShopPages::SetDefaultTab() {
  const MobileConfig::GeneralSettings settings = MobileConfigRepository::Vars().settings;
  mainPanel->SetInitialButtons();
  if (settings.displayFlashSalesIfTheyExist && !noExistingFlashSales) {
    co_return co_await ShowDealsPage(mainPanel->subheaderFlashSalesButton, ItemCategory::Sales);
  }
  if (section == TopShopDeepLink::Recommended) {
    co_return co_await ShowDealsPage(mainPanel->subheaderRecommendationsButton, ItemCategory::Recommended);
  }
  const auto billboards = co_await LoadBillboards();
  if (!billboards) {
    co_await store->ClearHandle();
  } else if (billboards->empty() && settings.defaultZazUrazTab == MobileConfig::ZazUrazTab::Specials) {
    co_await LoadDeals();
  } else if (billboards->empty() && settings.defaultZazUrazTab == MobileConfig::ZazUrazTab::Recommended) {
    co_await ShowDealsPage(mainPanel->subheaderRecommendationsButton, ItemCategory::Recommended);
  } else {
    ClearForBillboards();
    co_await mainPanel->SetToDeals(*billboards);
  }
}

Routine TopShopPages::ReloadAfterPurchase() {
  comparison->End();  // the tiles that were picked are about to go
  if (myOffersCommand) co_return co_await SetupMyOffers();
  if (shopData->filterData.shelf.department == Department::Apparel && !co_await GetGearProgress()) co_return;
  co_await LoadItems();
}

Routine TopShopPages::ShowRecommendations() {
  comparison->End();
  if (myOffersCommand) co_return co_await SetupMyOffers();
  if (shopData->filterData.shelf.department == Department::Apparel && !co_await GetGearProgress()) co_return;
  mainPanel->grid->DeleteEntries();
  ItemTypeSelection(mainPanel->featuredButton, TopShopDeepLink::Recommended, "RecommendedAfterPurchase");
  ResetFilterData(true);
  isPageLoaded = false;
  co_await ShowDealsPage(mainPanel->subheaderRecommendationsButton, ItemCategory::Recommended);
}

Routine TopShopPages::ShowDealsPage(Ref<DynamicButton> tab, ItemCategory category) {
  mainPanel->SetSubCategorySelection(tab);
  ShowSection(TopShopDeepLink::Deals);
  co_await OpenPage({Department::Accessories, category});
}

bool TopShopPages::CanReload() const {
  return section != TopShopDeepLink::Deals && shopData->filterData.shelf.department != Department::None;
}

Routine TopShopPages::LoadPageOf(std::shared_ptr<Item> item) {
  ClearContentCommands();
  SetSectionsToLoad({ZazUrazLogic::GetDepartmentFromItem(*item), item->itemCategory});
  co_await LoadItems();
}

// ---- Billboards

RoutineOf<std::optional<std::vector<Billboard>>> TopShopPages::LoadBillboards() {
  const auto request = New<GetBillboardsRequest>();
  if (!co_await Send(store, request, "Billboards")) co_return std::nullopt;
  co_return request->response->billboards;
}
void TopShopPages::ClearForBillboards() {
  ClearContentCommands();
  SetSectionsToLoad({Department::None});
  mainPanel->ResetSearchTweens();
}
Routine TopShopPages::LoadDeals() {
  mainPanel->SetCategorySelection(mainPanel->featuredButton);
  mainPanel->SetSubCategorySelection(mainPanel->subheaderSpecialsButton);
  co_await Deals();
}
Routine TopShopPages::Deals() {
  ClearForBillboards();
  const auto billboards = co_await LoadBillboards();
  co_await mainPanel->SetToDeals(billboards.value_or(std::vector<Billboard>()));
}

// ---- Lists

Routine TopShopPages::OpenPage(Shelf shelf) {
  if (shelf.department == Department::None) co_return co_await Deals();
  if (shelf.department == Department::Apparel) co_return co_await Apparel();
  if (isPageLoaded && shelf == shopData->filterData.shelf) co_return;
  ClearContentCommands();
  SetSectionsToLoad(shelf);
  const bool isMyOffers = shelf.category == ItemCategory::Recommended && MobileConfigRepository::Vars().enableMyOffers;
  co_await (isMyOffers ? SetupMyOffers() : LoadItems());
}

Routine TopShopPages::Apparel() {
  ClearContentCommands();
  if (!co_await GetGearProgress()) co_return;
  EventLogic::LogApparelNavigationEvent("ZazUrazApparelShopButtonClick", "ToZazUraz");
  shopData->filterData.selectedBrands = {TopShopLogic::kDefaultApparelBrand};
  shopData->filterData.hideOwned = false;
  if (isPageLoaded && shopData->filterData.shelf.department == Department::Apparel) co_return co_await RebuildGrid();
  SetSectionsToLoad({Department::Apparel, ItemCategory::ZuzuGear});
  co_await LoadItems();
  ShowLoadedBrands();
}

void TopShopPages::ShowLoadedBrands() {
  std::vector<std::string> brandCodes;
  for (const auto& item : (*ZazUrazLogic::itemsList)->items) {
    if (!item->brand || std::ranges::count(brandCodes, item->brand->brandCode) > 0) continue;
    const std::string& code = brandCodes.emplace_back(item->brand->brandCode);
    if (std::ranges::count(TopShopLogic::ImpressionBrandCodes, code) > 0) BrandLogic::TrackZazUrazImpression(code);
  }
  mainPanel->ToggleBrandTabs(brandCodes);
}

Routine TopShopPages::LoadFilteredApparel(Ref<DynamicButton> tab, std::string brandCode) {
  mainPanel->SetSubCategorySelection(tab);
  EventLogic::LogTopShopNavigationEvent("BrandClicked", "Apparel", {},
                                        {{"Brand", brandCode}, {"Category", NameOf(ItemCategory::ZuzuGear)}});
  shopData->filterData.selectedBrands = {brandCode};
  co_await RebuildGrid();
}

void TopShopPages::FilterApparelByBrand() {
  shopData->filterData.selectedBrands = {TopShopLogic::ApparelBrandCode(*ZazUrazLogic::selectedMenuBrand)};
  shopData->filterData.hideOwned = false;
  ShowLoadedBrands();
}

RoutineOf<bool> TopShopPages::GetGearProgress() {
  const auto progress = co_await Call(GearProgressCommand::Create(store));
  if (progress->result == GearProgressCommand::CommandResult::Success) co_return true;
  co_await store->ClearHandle();
  co_return false;
}

void TopShopPages::ClearContentCommands() {
  mainPanel->ShowScrollBar(true);
  if (myOffersCommand) std::exchange(myOffersCommand, nullptr)->Destroy();
}

void TopShopPages::PreparePanelForReload() {
  shopData->filterData.selectedBrands.clear();
  mainPanel->SetForItemReload();
}

void TopShopPages::SetSectionsToLoad(Shelf shelf) {
  comparison->End();
  isPageLoaded = false;
  shopData->filterData.shelf = shelf;
  ResetQuickFilters();
}

RoutineOf<bool> TopShopPages::LoadShelf(Shelf shelf) {
  SetSectionsToLoad(shelf);
  return RunLoader(true);
}
RoutineOf<bool> TopShopPages::RunLoader(bool displayLoader) {
  const TopShopFilterData& page = shopData->filterData;
  const auto loader =
      co_await Call(ZazUrazLoaderCommand::CreateForTopShop(store, page.shelf, page.itemSortOrder, displayLoader));
  isPageLoaded = loader->result == ZazUrazLoaderCommand::Result::Success;
  // The loader has kept the list of the page before, which must not show under this tab.
  if (!isPageLoaded || !*ZazUrazLogic::itemsList) ZazUrazLogic::SetItemList(std::make_shared<ItemList>());
  co_return isPageLoaded;
}

Routine TopShopPages::LoadShopItems() {
  mainPanel->SetForItemReload();
  co_await RunLoader(false);
  mainPanel->DisplayItemLoader(false);
  TopShopFilterData& page = shopData->filterData;
  if (TopShopLogic::OffersComparison(page.shelf.department)) page.clampContent = true;
  if (page.shelf.department == Department::Apparel) page.hideOwned = false;
}
Routine TopShopPages::LoadItems() {
  co_await LoadShopItems();
  co_await RebuildGrid();
}
Routine TopShopPages::RebuildGrid() { return mainPanel->ChangeMainCategory(shopData->filterData); }

// ---- My Offers

Routine TopShopPages::SetupMyOffers() {
  ClearContentCommands();
  shopData->filterData.shelf = {Department::Accessories, ItemCategory::Recommended};
  mainPanel->SetForItemReload();
  mainPanel->CompareOff();
  mainPanel->Hide(false);
  Items rentalItems = co_await GetDiscountClubs();
  ResetFilterData(true);
  co_await LoadShopItems();
  mainPanel->ShowScrollBar(false);

  const auto offers = myOffersCommand = TopShopMyOffersCommand::Create(
      store, TopShopLogic::GetFilteredItemList(shopData->filterData), std::move(rentalItems));
  offers->onComplete.Add(this, [this](BaseCommand*) { OnOffersComplete(); });
  offers->OnItemClick.Add(this, [this](GameObject* tile) { store->ClickOn(tile); });
  offers->OnPanelRefresh.Add(this, [this] {
    myOffersCommand->offersPanel->IsEmpty() ? mainPanel->NoResultsTweenOn() : mainPanel->NoResultsTweenOff();
  });
  offers->OnPlayerChange.Add(this, [this] { StartRoutine(RefreshMyOffers(myOffersCommand)); });
  offers->Run();
}

RoutineOf<TopShopPages::Items> TopShopPages::GetClubsForCategory(ItemCategory category) {
  const auto request = New<GetItemsByCategoryRequest>(category);
  request->topShop = request->thumbnails = true;
  co_return co_await Send(store, request, {.showProgress = false}) ? request->response->items : Items();
}

RoutineOf<TopShopPages::Items> TopShopPages::GetDiscountClubs() {
  const auto request = New<GetItemsByCategoryRequest>(ItemCategory::Sales);
  request->filter = ItemFilter::PostRentalDiscount;
  request->topShop = request->thumbnails = true;
  co_return co_await Send(store, request,
                          {.message = StringTable::GetString("webrequest.getItems"), .showFailureMessage = false})
      ? request->response->items
      : Items();
}

TopShopMyOffersPanel* TopShopPages::OffersPanel() const {
  return myOffersCommand ? myOffersCommand->offersPanel : nullptr;
}
void TopShopPages::HideContent(bool hide) {
  mainPanel->Hide(hide);
  if (TopShopMyOffersPanel* offers = OffersPanel()) offers->Hide(hide);
}

void TopShopPages::OnOffersComplete() {
  if (!myOffersCommand || myOffersCommand->result != TopShopMyOffersCommand::Result::DeepLink) return;
  store->LeaveFor(myOffersCommand->returnLink);
}

// A purchase changes the player before its receipt is shown, so the page waits until the card has closed. Nor is an
// offer taken away while the player reads it.
Routine TopShopPages::RefreshMyOffers(Ref<TopShopMyOffersCommand> stale) {
  co_await NextFrame();
  co_await Until(
      [this, stale] { return !stale || (!store->IsCardOpen() && !stale->IsOfferOpen() && !store->IsInputLocked()); });
  if (!stale) co_return;
  store->LockInput();
  co_await SetupMyOffers();
  store->UnlockInput();
}
