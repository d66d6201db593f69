/*
 * Decides which store page opens and what has to be loaded for it. Clicks on tabs are looked up in
 * two tables, one of sections and one of pages, and end in OpenPage(), which leads to billboards,
 * apparel, personal offers or a plain item list. The listing holds the filter, the shelf and the
 * flag for a loaded page; the code here sets them before it loads, so their order matters. A shelf
 * with department None stands for the billboards, which have no item list.
 */
#include "shop/store/browse/TopShopPages.h"

#include "avatar/BrandLogic.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetBillboardsRequest.h"
#include "net/api/catalogue/GetItemsByCategoryRequest.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "shop/catalogue/Item.h"
#include "shop/gear/GearProgressCommand.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/browse/TopShopComparison.h"
#include "shop/store/browse/TopShopListing.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/browse/TopShopOffersPage.h"
#include "shop/store/browse/TopShopTabs.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"

namespace {
using Tabs = TopShopTabs;
using StoreTab = Tabs::Tab Tabs::*;
using Department = ZazUrazLogic::ZazUrazDepartment;

// One row for each page. The tab is a pointer to a member, so the table can be constant although
// the buttons exist only once the panel does.
struct StorePage {
  StoreTab tab;
  const char *eventName, *eventFolder;
  ZazUrazLogic::Shelf shelf;
};
// clang-format off
constexpr StorePage storePages[] = {
    {&Tabs::subheaderSpecialsButton,        "SpecialsClicked",        "Featured", {Department::None,        ItemCategory::None}},
    {&Tabs::subheaderFlashSalesButton,      "FlashSalesClicked",      "Featured", {Department::Accessories, ItemCategory::Sales}},
    {&Tabs::subheaderRecommendationsButton, "RecommendationsClicked", "Featured", {Department::Accessories, ItemCategory::Recommended}},
    {&Tabs::subheaderDriversButton,         "DriversClicked",         "Clubs",    {Department::Clubs,       ItemCategory::Drivers}},
    {&Tabs::subheaderWoodHybridsButton,     "WoodsHybridsClicked",    "Clubs",    {Department::Clubs,       ItemCategory::Woods_Hybrids}},
    {&Tabs::subheaderIronsButton,           "IronsClicked",           "Clubs",    {Department::Clubs,       ItemCategory::Irons}},
    {&Tabs::subheaderWedgesButton,          "WedgesClicked",          "Clubs",    {Department::Clubs,       ItemCategory::Wedges}},
    {&Tabs::subheaderPuttersButton,         "PuttersClicked",         "Clubs",    {Department::Clubs,       ItemCategory::Putters}},
    {&Tabs::subheaderSetsButton,            "ClubSetsClicked",        "Clubs",    {Department::Clubs,       ItemCategory::ClubSets}},
    {&Tabs::subheaderBallsButton,           "PremiumBallsClicked",    "Balls",    {Department::Balls,       ItemCategory::PremiumBalls}},
    {&Tabs::subheaderSponsoredBallsButton,  "SponsoredBallsClicked",  "Balls",    {Department::Balls,       ItemCategory::SponsoredBalls}},
    {&Tabs::subheaderApparelButton,         "PacksAndGearClicked",    "Apparel",  {Department::Apparel,     ItemCategory::ZuzuGear}},
    {&Tabs::subheaderBallEffectsButton,     "BallEffectsClicked",     "Other",    {Department::Accessories, ItemCategory::BallEffects}},
    {&Tabs::subheaderEnhancementsButton,    "EnhancementsClicked",    "Other",    {Department::Accessories, ItemCategory::Enhancements}},
    {&Tabs::subheaderPassesButton,          "PassesClicked",          "Other",    {Department::Accessories, ItemCategory::Passes}},
    {&Tabs::subheaderMembershipsButton,     "MembershipsClicked",     "Other",    {Department::Accessories, ItemCategory::Subscriptions}},
};

// One row for each main tab. `firstPage` must also appear in storePages, because HandleTab() uses
// the row found there without a check. `showRow` is the routine that brings in the section's row
// of sub-tabs.
struct StoreSection {
  StoreTab tab, firstPage;
  TopShopDeepLink link;
  const char* eventName;
  bool clampContent;
  Routine (Tabs::*showRow)();
};
constexpr StoreSection storeSections[] = {
    {&Tabs::featuredButton, &Tabs::subheaderSpecialsButton,    TopShopDeepLink::Deals,   "DealsClicked",   true,  &Tabs::SetDeals},
    {&Tabs::clubsButton,    &Tabs::subheaderDriversButton,     TopShopDeepLink::Clubs,   "ClubsClicked",   true,  &Tabs::SetClubs},
    {&Tabs::ballsButton,    &Tabs::subheaderBallsButton,       TopShopDeepLink::Balls,   "BallsClicked",   true,  &Tabs::SetBalls},
    {&Tabs::apparelButton,  &Tabs::subheaderApparelButton,     TopShopDeepLink::Apparel, "ApparelClicked", false, &Tabs::SetApparel},
    {&Tabs::otherButton,    &Tabs::subheaderBallEffectsButton, TopShopDeepLink::Other,   "OthersClicked",  false, &Tabs::SetOthers},
};
// clang-format on

template <class Row, std::size_t count>
const Row* FindRowOfTab(const Row (&rows)[count], const Tabs& tabs, const DynamicButton* tab) {
  // Compares the buttons themselves, so a tab that is not in the table, such as a brand tab, gives
  // null.
  for (const Row& row : rows) {
    if (static_cast<DynamicButton*>(tabs.*row.tab) == tab) return &row;
  }
  return nullptr;
}
}  // namespace

void TopShopPages::Init(TopShopCommand* ofStore, TopShopMainPanel* panel, TopShopComparison* compared,
                        TopShopListing* list, TopShopOffersPage* offersPage) {
  store = ofStore;
  mainPanel = panel;
  comparison = compared;
  listing = list;
  offers = offersPage;
}

// ---- Clicks

RoutineOf<bool> TopShopPages::HandleTab(Ref<DynamicButton> tab) {
  const StoreSection* pressed = FindRowOfTab(storeSections, *mainPanel->tabs, tab);
  // Tells the caller that this is no main tab, so that the click can be handled otherwise.
  if (!pressed) co_return false;
  ItemTypeSelection(tab, pressed->link, pressed->eventName);
  DynamicButton* firstPage = (*mainPanel->tabs).*pressed->firstPage;
  mainPanel->tabs->SetSubCategorySelection(firstPage);
  // Removing a filter requires a reload, even if the page is already open.
  const TopShopFilterData& filter = listing->Filter();
  // Has to be read before ResetFilterData(), since `filter` refers to the live data that the reset
  // changes.
  const bool wasFiltered = filter.HasFilteringEnabled() || filter.quickFilterOrder != QuickItemSortOrder::None;
  // Apparel keeps its list, because Apparel() sets the brand filter itself and can rebuild the
  // grid from what is loaded.
  if (wasFiltered && pressed->link != TopShopDeepLink::Apparel) listing->isPageLoaded = false;
  listing->ResetFilterData(pressed->clampContent);

  // The row of sub-tabs moves while the page loads. Awaiting it only afterwards makes the total
  // wait the longer of the two, not their sum.
  const auto row = mainPanel->tabs->StartRoutine(((*mainPanel->tabs).*pressed->showRow)());
  co_await OpenPage(FindRowOfTab(storePages, *mainPanel->tabs, firstPage)->shelf);
  co_await row;
  co_return true;
}

Routine TopShopPages::HandleSubTab(Ref<DynamicButton> tab) {
  // Brand tabs are not in storePages, so they are recognised by their object first. A tab that is
  // neither a brand nor a page is ignored.
  if (const auto brandCode = mainPanel->tabs->FindBrandOfTab(tab->gameObject)) {
    EventLogic::LogTopShopNavigationEvent("BrandClicked", "Apparel", {},
                                          {{"Brand", *brandCode}, {"Category", NameOf(ItemCategory::ZuzuGear)}});
    co_await ShowBrand(tab);
  } else if (const StorePage* page = FindRowOfTab(storePages, *mainPanel->tabs, tab)) {
    mainPanel->tabs->SetSubCategorySelection(tab);
    EventLogic::LogTopShopNavigationEvent(page->eventName, page->eventFolder);
    // The player's own filter must be back before the new page loads, or the link's filter would
    // apply to it.
    listing->EndLink();
    co_await OpenPage(page->shelf);
  }
}

void TopShopPages::ItemTypeSelection(DynamicButton* tab, TopShopDeepLink link, const std::string& eventName) {
  mainPanel->tabs->SetCategorySelection(tab);
  // Remembered for SetDefaultTab(), which treats Recommended differently from the other sections.
  section = link;
  EventLogic::LogTopShopNavigationEvent(eventName);
}

void TopShopPages::ShowSection(TopShopDeepLink tab) {
  // Recommendations have no main tab of their own and appear under Deals. Without this the loop
  // would find no row and select nothing.
  if (tab == TopShopDeepLink::Recommended) tab = TopShopDeepLink::Deals;
  for (const StoreSection& one : storeSections) {
    if (one.link != tab) continue;
    mainPanel->tabs->SetCategorySelection((*mainPanel->tabs).*one.tab);
    mainPanel->tabs->StartRoutine(((*mainPanel->tabs).*one.showRow)());
  }
}

// Stores the tab as it was given, while ShowSection() works on its own copy. Entering with
// Recommended therefore selects the Deals tab, but SetDefaultTab() still sees Recommended.
void TopShopPages::EnterSection(TopShopDeepLink tab) {
  section = tab;
  ShowSection(tab);
}

// ---- First page and reloads

Routine TopShopPages::SetForFlashSales() {
  const auto request = New<GetItemsByCategoryRequest>(ItemCategory::Sales);
  request->topShop = request->thumbnails = true;
  const SendOptions onTheWay{.message = StringTable::GetString("webrequest.gettingFeaturedItems"),
                             .showFailureMessage = false,
                             .minimumProgressPanelTime = 0.3};
  // Without an answer the tab stays, and asks again when it is opened.
  noExistingFlashSales = co_await Send(store, request, onTheWay) && request->response->items.empty();
  // SetDefaultTab() also reads this flag and skips the flash sales page if there are none.
  if (noExistingFlashSales) mainPanel->tabs->HideSalesTab();
}

Routine TopShopPages::SetDefaultTab() {
  // A copy, so that the choices after the waits below rest on the same settings as those before.
  const MobileConfig::GeneralSettings settings = MobileConfigRepository::Vars().settings;
  mainPanel->tabs->SetInitialButtons();
  listing->ResetFilterData(true);  // the pages opened here can't be filtered
  // The first match wins: recommendations if they were asked for, then flash sales if the settings
  // allow them and they are not known to be missing, then whatever the billboards decide.
  if (section == TopShopDeepLink::Recommended) {
    co_return co_await ShowDealsPage(mainPanel->tabs->subheaderRecommendationsButton, ItemCategory::Recommended);
  }
  if (settings.displayFlashSalesIfTheyExist && !noExistingFlashSales) {
    co_return co_await ShowDealsPage(mainPanel->tabs->subheaderFlashSalesButton, ItemCategory::Sales);
  }
  const auto billboards = co_await LoadBillboards();
  // No value means that the request failed, which is not the same as an answer without billboards.
  if (!billboards) {
    co_await store->ClearHandle();
  } else if (billboards->empty() && settings.defaultZazUrazTab == MobileConfig::ZazUrazTab::Specials) {
    co_await LoadDeals();
  } else if (billboards->empty() && settings.defaultZazUrazTab == MobileConfig::ZazUrazTab::Recommended) {
    co_await ShowDealsPage(mainPanel->tabs->subheaderRecommendationsButton, ItemCategory::Recommended);
  } else {
    // Reached with billboards, but also with an empty list if the default tab is neither Specials
    // nor Recommended.
    ClearForBillboards();
    co_await mainPanel->SetToDeals(*billboards);
  }
}

Routine TopShopPages::ReloadAfterPurchase() {
  comparison->End();  // the tiles that were picked are about to go
  // The offers page loads its own data, so LoadItems() would be the wrong reload for it.
  if (offers->IsOpen()) co_return co_await offers->SetupMyOffers();
  // Apparel needs fresh gear progress first. If that fails, GetGearProgress() has already called
  // ClearHandle(), so there is nothing left to do here.
  if (listing->Filter().shelf.department == Department::Apparel && !co_await GetGearProgress()) co_return;
  co_await listing->LoadItems();
}

Routine TopShopPages::ShowRecommendations() {
  comparison->End();
  if (offers->IsOpen()) co_return co_await offers->SetupMyOffers();
  if (listing->Filter().shelf.department == Department::Apparel && !co_await GetGearProgress()) co_return;
  mainPanel->grid->DeleteEntries();
  ItemTypeSelection(mainPanel->tabs->featuredButton, TopShopDeepLink::Recommended, "RecommendedAfterPurchase");
  listing->ResetFilterData(true);
  // OpenPage() skips a shelf that is loaded already. With the grid just emptied, the page would
  // then stay blank.
  listing->isPageLoaded = false;
  co_await ShowDealsPage(mainPanel->tabs->subheaderRecommendationsButton, ItemCategory::Recommended);
}

// Sales and recommendations sit under the Deals tab, but their items belong to the Accessories
// department. ShowSection() leaves `section` untouched, so the choice made by the caller survives.
Routine TopShopPages::ShowDealsPage(Ref<DynamicButton> tab, ItemCategory category) {
  mainPanel->tabs->SetSubCategorySelection(tab);
  ShowSection(TopShopDeepLink::Deals);
  co_await OpenPage({Department::Accessories, category});
}

// Billboards are shown with department None, so there is no item list to reload.
bool TopShopPages::CanReload() const { return listing->Filter().shelf.department != Department::None; }

bool TopShopPages::HasList() const { return listing->isPageLoaded && !offers->IsOpen() && CanReload(); }

// Bypasses OpenPage(), so the list is loaded again even if the item's shelf is the current one.
Routine TopShopPages::LoadPageOf(std::shared_ptr<Item> item) {
  offers->Close();
  listing->SetSectionsToLoad({ZazUrazLogic::GetDepartmentFromItem(*item), item->itemCategory});
  co_await listing->LoadItems();
}

// ---- Billboards

RoutineOf<std::optional<std::vector<Billboard>>> TopShopPages::LoadBillboards() {
  // The result keeps failure and emptiness apart: no value after a failed request, an empty vector
  // after an answer without billboards.
  const auto request = New<GetBillboardsRequest>();
  if (!co_await Send(store, request, StringTable::GetString("webrequest.gettingFeaturedItems"))) co_return std::nullopt;
  co_return request->response->billboards;
}
void TopShopPages::ClearForBillboards() {
  offers->Close();
  // From here on CanReload() and HasList() are false, until another shelf is set.
  listing->SetSectionsToLoad({Department::None});
  mainPanel->ResetSearchTweens();
}
Routine TopShopPages::LoadDeals() {
  mainPanel->tabs->SetCategorySelection(mainPanel->tabs->featuredButton);
  mainPanel->tabs->SetSubCategorySelection(mainPanel->tabs->subheaderSpecialsButton);
  co_await Deals();
}
Routine TopShopPages::Deals() {
  ClearForBillboards();
  const auto billboards = co_await LoadBillboards();
  // A failure counts as an empty list here, so the page still opens, whereas SetDefaultTab() calls
  // ClearHandle().
  co_await mainPanel->SetToDeals(billboards.value_or(std::vector<Billboard>()));
}

// ---- Lists

Routine TopShopPages::OpenPage(Shelf shelf) {
  // Billboards and apparel branch off before the check for a loaded page, since Deals() asks for
  // its billboards each time and Apparel() has its own way to reuse a list.
  if (shelf.department == Department::None) co_return co_await Deals();
  if (shelf.department == Department::Apparel) co_return co_await Apparel();
  // Pressing the tab of the open page does nothing. If Drivers is loaded and a filter was active,
  // HandleTab() has cleared isPageLoaded, so the same shelf passes this check and is loaded again.
  if (listing->isPageLoaded && shelf == listing->Filter().shelf) co_return;
  offers->Close();
  // LoadItems() works on the shelf set here, so this has to come first.
  listing->SetSectionsToLoad(shelf);
  const bool isMyOffers = shelf.category == ItemCategory::Recommended && MobileConfigRepository::Vars().enableMyOffers;
  co_await (isMyOffers ? offers->SetupMyOffers() : listing->LoadItems());
}

Routine TopShopPages::Apparel() {
  offers->Close();
  // Gear progress comes before the filter and shelf are touched, so a failure leaves them as they
  // were.
  if (!co_await GetGearProgress()) co_return;
  EventLogic::LogApparelNavigationEvent("ZazUrazApparelShopButtonClick", "ToZazUraz");
  listing->Filter().selectedBrands = {TopShopLogic::kDefaultApparelBrand};
  listing->Filter().hideOwned = false;
  // One list serves the whole department, so returning to it needs only a new grid with the
  // default brand.
  if (listing->isPageLoaded && listing->Filter().shelf.department == Department::Apparel) {
    co_await listing->RebuildGrid();
  } else {
    listing->SetSectionsToLoad({Department::Apparel, ItemCategory::ZuzuGear});
    co_await listing->LoadItems();
    // Reads the brands from the loaded list, so it has to follow LoadItems().
    ShowLoadedBrands();
  }
  co_await LeaveEmptyPacks();
}

// New players can't get apparel packs yet, so the first brand is shown.
Routine TopShopPages::LeaveEmptyPacks() {
  const Ref<DynamicButton> brand(mainPanel->tabs->FindFirstBrand());
  // The grid is counted after it was filled with the default brand. If there are no brand tabs,
  // the page stays empty.
  if (brand && mainPanel->grid->TotalEntries() == 0) co_await ShowBrand(brand);
}

void TopShopPages::ShowLoadedBrands() {
  std::vector<std::string> brandCodes;
  for (const auto& item : (*ZazUrazLogic::itemsList)->items) {
    // Skips items without a brand and brands seen before, so the codes keep the order of their
    // first appearance: A, B, A gives A, B. Each brand is thus tracked at most once per call.
    if (!item->brand || std::ranges::count(brandCodes, item->brand->brandCode) > 0) continue;
    // The reference points into the vector and may dangle once it grows, so it is used only within
    // this pass of the loop.
    const std::string& code = brandCodes.emplace_back(item->brand->brandCode);
    if (std::ranges::count(TopShopLogic::ImpressionBrandCodes, code) > 0) BrandLogic::TrackZazUrazImpression(code);
  }
  mainPanel->tabs->ToggleBrandTabs(brandCodes);
}

Routine TopShopPages::ShowBrand(Ref<DynamicButton> tab) {
  mainPanel->tabs->SetSubCategorySelection(tab);
  // The tab must belong to a brand, because the result is used without a check. Changing the brand
  // needs no request: the grid is rebuilt from the loaded list.
  listing->Filter().selectedBrands = {*mainPanel->tabs->FindBrandOfTab(tab->gameObject)};
  co_await listing->RebuildGrid();
}

void TopShopPages::FilterApparelByBrand() {
  // A brand must have been selected in the menu. This only sets the filter and the brand tabs; the
  // grid is left for the caller to rebuild.
  listing->Filter().selectedBrands = {TopShopLogic::ApparelBrandCode(*ZazUrazLogic::selectedMenuBrand)};
  listing->Filter().hideOwned = false;
  ShowLoadedBrands();
}

RoutineOf<bool> TopShopPages::GetGearProgress() {
  const auto progress = co_await Call(GearProgressCommand::Create(store));
  if (progress->result == GearProgressCommand::CommandResult::Success) co_return true;
  // After a failure ClearHandle() is called here, so callers that get false simply stop.
  co_await store->ClearHandle();
  co_return false;
}

void TopShopPages::HideContent(bool hide) {
  mainPanel->Hide(hide);
  // The offers page has a panel of its own, which exists only while that page is open.
  if (TopShopMyOffersPanel* panel = offers->Panel()) panel->Hide(hide);
}
