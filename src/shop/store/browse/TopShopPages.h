#pragma once
#include "engine/object/GameObject.h"
#include "shop/catalogue/ZazUrazLogic.h"

class DynamicButton;
class TopShopCommand;
class TopShopComparison;
class TopShopListing;
class TopShopMainPanel;
class TopShopOffersPage;
struct Billboard;

// Opens the store's tabs and their pages. Closes the store if a required page can't be loaded.
class TopShopPages final : public Component {
 public:
  using Department = ZazUrazLogic::ZazUrazDepartment;
  using Shelf = ZazUrazLogic::Shelf;

  void Init(TopShopCommand* ofStore, TopShopMainPanel* panel, TopShopComparison* compared, TopShopListing* list,
            TopShopOffersPage* offersPage);

  // Clicks
  RoutineOf<bool> HandleTab(Ref<DynamicButton> tab);  // false if `tab` isn't a main tab
  Routine HandleSubTab(Ref<DynamicButton> tab);

  // First page and reloads
  Routine SetForFlashSales();
  Routine SetDefaultTab();
  Routine LoadDeals();
  Routine ReloadAfterPurchase();
  Routine ShowRecommendations();
  Routine LoadPageOf(std::shared_ptr<Item> item);

  // For links
  void EnterSection(TopShopDeepLink tab);
  void FilterApparelByBrand();
  Routine LeaveEmptyPacks();

  void HideContent(bool hide);
  bool CanReload() const;  // not the billboards
  bool HasList() const;    // whether a loaded list of items is shown

  TopShopDeepLink section = TopShopDeepLink::None;  // the tab that the store opens at, or that was picked last

 private:
  void ItemTypeSelection(DynamicButton* tab, TopShopDeepLink link, const std::string& eventName);
  void ShowSection(TopShopDeepLink tab);  // marks the tab and brings its row of pages
  Routine ShowDealsPage(Ref<DynamicButton> tab, ItemCategory category);
  RoutineOf<std::optional<std::vector<Billboard>>> LoadBillboards();
  Routine Deals();
  void ClearForBillboards();
  Routine OpenPage(Shelf shelf);
  Routine Apparel();
  void ShowLoadedBrands();
  Routine ShowBrand(Ref<DynamicButton> tab);
  RoutineOf<bool> GetGearProgress();

  bool noExistingFlashSales = false;
  Weak<TopShopCommand> store;
  Weak<TopShopMainPanel> mainPanel;
  Weak<TopShopComparison> comparison;
  Weak<TopShopListing> listing;
  Weak<TopShopOffersPage> offers;
};
