// The store's tabs, and the pages that they load.
#include "avatar/BrandLogic.h"
#include "core/config/MobileConfigRepository.h"
#include "net/api/catalogue/GetBillboardsRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "services/EventLogic.h"
#include "shop/catalogue/ZazUrazLoaderCommand.h"
#include "shop/gear/GearProgressCommand.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/offers/TopShopMyOffersCommand.h"

namespace {
using StoreTab = TopShopMainPanel::Tab TopShopMainPanel::*;
using Panel = TopShopMainPanel;
using Shelf = ZazUrazLogic::ZazUrazDepartment;

struct StorePage {
  StoreTab tab;
  const char *eventName, *eventFolder;
  Shelf department;
  ItemCategory category;
};
// clang-format off
constexpr StorePage storePages[] = {
    {&Panel::subheaderSpecialsButton,        "SpecialsClicked",        "Featured", Shelf::None,        ItemCategory::None},
    {&Panel::subheaderFlashSalesButton,      "FlashSalesClicked",      "Featured", Shelf::Accessories, ItemCategory::Sales},
    {&Panel::subheaderRecommendationsButton, "RecommendationsClicked", "Featured", Shelf::Accessories, ItemCategory::Recommended},
    {&Panel::subheaderDriversButton,         "DriversClicked",         "Clubs",    Shelf::Clubs,       ItemCategory::Drivers},
    {&Panel::subheaderWoodHybridsButton,     "WoodsHybridsClicked",    "Clubs",    Shelf::Clubs,       ItemCategory::Woods_Hybrids},
    {&Panel::subheaderIronsButton,           "IronsClicked",           "Clubs",    Shelf::Clubs,       ItemCategory::Irons},
    {&Panel::subheaderWedgesButton,          "WedgesClicked",          "Clubs",    Shelf::Clubs,       ItemCategory::Wedges},
    {&Panel::subheaderPuttersButton,         "PuttersClicked",         "Clubs",    Shelf::Clubs,       ItemCategory::Putters},
    {&Panel::subheaderSetsButton,            "ClubSetsClicked",        "Clubs",    Shelf::Clubs,       ItemCategory::ClubSets},
    {&Panel::subheaderBallsButton,           "PremiumBallsClicked",    "Balls",    Shelf::Balls,       ItemCategory::PremiumBalls},
    {&Panel::subheaderSponsoredBallsButton,  "SponsoredBallsClicked",  "Balls",    Shelf::Balls,       ItemCategory::SponsoredBalls},
    {&Panel::subheaderApparelButton,         "PacksAndGearClicked",    "Apparel",  Shelf::Apparel,     ItemCategory::ZuzuGear},
    {&Panel::subheaderBallEffectsButton,     "BallEffectsClicked",     "Other",    Shelf::Accessories, ItemCategory::BallEffects},
    {&Panel::subheaderEnhancementsButton,    "EnhancementsClicked",    "Other",    Shelf::Accessories, ItemCategory::Enhancements},
    {&Panel::subheaderPassesButton,          "PassesClicked",          "Other",    Shelf::Accessories, ItemCategory::Passes},
    {&Panel::subheaderMembershipsButton,     "MembershipsClicked",     "Other",    Shelf::Accessories, ItemCategory::Subscriptions},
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

RoutineOf<bool> TopShopCommand::HandleTab(Ref<DynamicButton> tab) {
  const StoreSection* section = FindRowOfTab(storeSections, *mainPanel, tab);
  if (!section) co_return false;
  ItemTypeSelection(tab, section->link, section->eventName);
  DynamicButton* firstPage = (*mainPanel).*section->firstPage;
  mainPanel->SetSubCategorySelection(firstPage);
  // The page may be the one on show, but not as it looks without the filter.
  const TopShopFilterData& filter = shopData->filterData;
  const bool wasFiltered = filter.HasFilteringEnabled() || filter.quickFilterOrder != QuickItemSortOrder::None;
  if (wasFiltered && section->link != TopShopDeepLink::Apparel) isPageLoaded = false;
  ResetFilterData(section->clampContent);

  const auto row = mainPanel->StartRoutine(((*mainPanel).*section->showRow)());
  const StorePage* page = FindRowOfTab(storePages, *mainPanel, firstPage);
  co_await OpenPage(page->department, page->category);
  co_await row;
  co_return true;
}

Routine TopShopCommand::HandleSubTab(Ref<DynamicButton> tab) {
  if (const auto brandCode = mainPanel->FindBrandOfTab(tab->gameObject)) {
    co_await LoadFilteredApparel(tab, *brandCode);
  } else if (const StorePage* page = FindRowOfTab(storePages, *mainPanel, tab)) {
    mainPanel->SetSubCategorySelection(tab);
    EventLogic::LogTopShopNavigationEvent(page->eventName, page->eventFolder);
    co_await OpenPage(page->department, page->category);
  }
}

void TopShopCommand::ItemTypeSelection(DynamicButton* tab, TopShopDeepLink link, const std::string& eventName) {
  mainPanel->SetCategorySelection(tab);
  deepLink = link;
  EventLogic::LogTopShopNavigationEvent(eventName);
}

void TopShopCommand::ShowSection(TopShopDeepLink tab) {
  if (tab == TopShopDeepLink::Recommended) tab = TopShopDeepLink::Deals;
  for (const StoreSection& section : storeSections) {
    if (section.link != tab) continue;
    mainPanel->SetCategorySelection((*mainPanel).*section.tab);
    mainPanel->StartRoutine(((*mainPanel).*section.showRow)());
  }
}

Routine TopShopCommand::SetDefaultTab() {
  const MobileConfig::GeneralSettings settings = MobileConfigRepository::Vars().settings;
  mainPanel->SetInitialButtons();
  if (settings.displayFlashSalesIfTheyExist && !noExistingFlashSales) {
    co_return co_await ShowDealsPage(mainPanel->subheaderFlashSalesButton, ItemCategory::Sales);
  }
  if (deepLink == TopShopDeepLink::Recommended) {
    co_return co_await ShowDealsPage(mainPanel->subheaderRecommendationsButton, ItemCategory::Recommended);
  }
  const auto billboards = co_await LoadBillboards();
  if (!billboards) {
    co_await ClearHandle();
  } else if (billboards->empty() && settings.defaultZazUrazTab == MobileConfig::ZazUrazTab::Specials) {
    co_await LoadDeals();
  } else if (billboards->empty() && settings.defaultZazUrazTab == MobileConfig::ZazUrazTab::Recommended) {
    co_await ShowDealsPage(mainPanel->subheaderRecommendationsButton, ItemCategory::Recommended);
  } else {
    ClearForBillboards();
    co_await mainPanel->SetToDeals(*billboards);
  }
}

Routine TopShopCommand::ShowDealsPage(Ref<DynamicButton> tab, ItemCategory category) {
  mainPanel->SetSubCategorySelection(tab);
  ShowSection(TopShopDeepLink::Deals);
  co_await OpenPage(Department::Accessories, category);
}

RoutineOf<std::optional<std::vector<Billboard>>> TopShopCommand::LoadBillboards() {
  const auto request = New<GetBillboardsRequest>();
  const auto runner = co_await Call(ExecuteRequestCommand::Create(this, request, "Billboards"));
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return std::nullopt;
  co_return request->response->billboards;
}
void TopShopCommand::ClearForBillboards() {
  ClearContentCommands();
  SetSectionsToLoad(Department::None, ItemCategory::None);
  mainPanel->ResetSearchTweens();
}
Routine TopShopCommand::LoadDeals() {
  mainPanel->SetCategorySelection(mainPanel->featuredButton);
  mainPanel->SetSubCategorySelection(mainPanel->subheaderSpecialsButton);
  co_await Deals();
}
Routine TopShopCommand::Deals() {
  ClearForBillboards();
  const auto billboards = co_await LoadBillboards();
  co_await mainPanel->SetToDeals(billboards.value_or(std::vector<Billboard>()));
}

Routine TopShopCommand::OpenPage(Department department, ItemCategory category) {
  if (department == Department::None) co_return co_await Deals();
  if (department == Department::Apparel) co_return co_await Apparel();
  if (isPageLoaded && department == *ZazUrazLogic::currentDepartment && category == *ZazUrazLogic::selectedClubType) {
    co_return;
  }
  ClearContentCommands();
  SetSectionsToLoad(department, category);
  const bool isMyOffers = category == ItemCategory::Recommended && MobileConfigRepository::Vars().enableMyOffers;
  co_await (isMyOffers ? SetupMyOffers() : LoadItems(department));
}

Routine TopShopCommand::Apparel() {
  ClearContentCommands();
  if (!co_await GetGearProgress()) co_return;
  EventLogic::LogApparelNavigationEvent("ZazUrazApparelShopButtonClick", "ToZazUraz");
  shopData->filterData.selectedBrands = {TopShopLogic::kDefaultApparelBrand};
  shopData->filterData.hideOwned = false;
  if (isPageLoaded && *ZazUrazLogic::currentDepartment == Department::Apparel) co_return co_await RebuildGrid();
  SetSectionsToLoad(Department::Apparel, ItemCategory::ZuzuGear);
  co_await LoadItems(Department::Apparel);
  ShowLoadedBrands();
}

void TopShopCommand::ShowLoadedBrands() {
  std::vector<std::string> brandCodes;
  for (const auto& item : (*ZazUrazLogic::itemsList)->items) {
    if (!item->brand || std::ranges::count(brandCodes, item->brand->brandCode) > 0) continue;
    const std::string& code = brandCodes.emplace_back(item->brand->brandCode);
    if (std::ranges::count(TopShopLogic::ImpressionBrandCodes, code) > 0) BrandLogic::TrackZazUrazImpression(code);
  }
  mainPanel->ToggleBrandTabs(brandCodes);
}

Routine TopShopCommand::LoadFilteredApparel(Ref<DynamicButton> tab, std::string brandCode) {
  mainPanel->SetSubCategorySelection(tab);
  EventLogic::LogTopShopNavigationEvent("BrandClicked", "Apparel", {},
                                        {{"Brand", brandCode}, {"Category", NameOf(ItemCategory::ZuzuGear)}});
  shopData->filterData.selectedBrands = {brandCode};
  co_await RebuildGrid();
}

RoutineOf<bool> TopShopCommand::GetGearProgress() {
  const auto progress = co_await Call(GearProgressCommand::Create(this));
  if (progress->result == GearProgressCommand::CommandResult::Success) co_return true;
  co_await ClearHandle();
  co_return false;
}

void TopShopCommand::ClearContentCommands() {
  mainPanel->ShowScrollBar(true);
  areOffersStale = false;
  if (myOffersCommand) std::exchange(myOffersCommand, nullptr)->Destroy();
}

void TopShopCommand::SetSectionsToLoad(Department department, ItemCategory category) {
  ResetSelectionMode();
  isPageLoaded = false;
  *ZazUrazLogic::currentDepartment = department;
  *ZazUrazLogic::selectedClubType = category;
  ResetQuickFilters();
}

RoutineOf<bool> TopShopCommand::RunLoader(Department department, bool displayLoader) {
  const ItemCategory category = *ZazUrazLogic::selectedClubType;
  const auto loader = co_await Call(ZazUrazLoaderCommand::CreateForTopShop(this, department, shopData, displayLoader));
  *ZazUrazLogic::selectedClubType = category;  // the list's first club has moved it to its own kind
  isPageLoaded = loader->result == ZazUrazLoaderCommand::Result::Success;
  // The loader has kept the list of the page before, which must not show under this tab.
  if (!isPageLoaded || !*ZazUrazLogic::itemsList) ZazUrazLogic::SetItemList(std::make_shared<ItemList>());
  co_return isPageLoaded;
}

Routine TopShopCommand::LoadShopItems(Department department) {
  mainPanel->SetForItemReload();
  co_await RunLoader(department, false);
  mainPanel->DisplayItemLoader(false);
  if (TopShopLogic::OffersComparison(department)) shopData->filterData.clampContent = true;
  if (department == Department::Apparel) shopData->filterData.hideOwned = false;
}
Routine TopShopCommand::LoadItems(Department department) {
  co_await LoadShopItems(department);
  co_await RebuildGrid();
}
Routine TopShopCommand::RebuildGrid() { return mainPanel->ChangeMainCategory(shopData->filterData); }
