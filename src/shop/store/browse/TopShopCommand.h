#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/ZazUrazLogic.h"

class ClickListener;
class DynamicButton;
class FTEMessageCommand;
class TieredSpenderProgressBarWidgetCommand;
class TopShopDetailCardCommand;
class TopShopItemEntry;
class TopShopMainPanel;
class TopShopMyOffersCommand;
struct Billboard;
struct NavHandle;
struct Player;
struct TopShopData;

// The store. It shows one page at a time and takes one click at a time; only an item's card runs beside that.
class TopShopCommand final : public TypedBaseCommand<TopShopCommand> {
 public:
  enum class Result { None, CountryClub, DeepLink };

  static Ref<TopShopCommand> Create(BaseCommand* parent) { return TypedBaseCommand::Create(parent); }
  static Ref<TopShopCommand> Create(BaseCommand* parent, const ZazUrazDeepLink& link);
  static Ref<TopShopCommand> Create(BaseCommand* parent, TopShopDeepLink tab);  // for the pending promotion
  static Ref<TopShopCommand> Create(BaseCommand* parent, bool deepLinkedFlow);

  void JoinCountryClub();  // leaves the store for the clubs
  void HandleRefresh() { StartRoutine(LoadDeals()); }
  void LoadPlayerInventory() { StartRoutine(LoadPlayerInventoryAux()); }
  Routine LoadRecommended();  // opens the selection's recommended item over its department

  Result result = Result::None;
  DeepLinkPtr resultLink;

 private:
  using Department = ZazUrazLogic::ZazUrazDepartment;
  using Items = std::vector<std::shared_ptr<Item>>;

  // Entering, listening and leaving (TopShopCommand.cpp)
  void OnRun() override;
  void Destroyed() override;
  void SetLockInputInternal(bool isLocked) override;
  void HandleTieredSpender();
  void CreateHandle();
  void OnBackButton();
  void PushCCButton();
  Routine EnterShop();
  Routine SetForFlashSales();
  RoutineOf<Items> GetClubsForCategory(ItemCategory category);  // none after a failure
  Routine UpdateSingleInventoryItems();
  Routine LoadPlayerInventoryAux();
  Routine ListenForSelection();
  Routine HandleClick(Ref<GameObject> clicked);
  Routine HandleBackKey();
  Routine HandleTieredSpenderProgressBarWidgetClick();
  Routine ClearHandle();

  // Tabs and their pages (TopShopTabs.cpp)
  RoutineOf<bool> HandleTab(Ref<DynamicButton> tab);  // false: it is no department
  Routine HandleSubTab(Ref<DynamicButton> tab);
  void ItemTypeSelection(DynamicButton* tab, TopShopDeepLink link, const std::string& eventName);
  void ShowSection(TopShopDeepLink tab);  // marks the tab and brings its row of pages
  Routine SetDefaultTab();
  Routine ShowDealsPage(Ref<DynamicButton> tab, ItemCategory category);
  RoutineOf<std::optional<std::vector<Billboard>>> LoadBillboards();
  Routine LoadDeals();
  Routine Deals();
  void ClearForBillboards();
  Routine OpenPage(Department department, ItemCategory category);
  Routine Apparel();
  void ShowLoadedBrands();
  Routine LoadFilteredApparel(Ref<DynamicButton> tab, std::string brandCode);
  RoutineOf<bool> GetGearProgress();
  void ClearContentCommands();
  void SetSectionsToLoad(Department department, ItemCategory category);
  RoutineOf<bool> RunLoader(Department department, bool displayLoader);
  Routine LoadShopItems(Department department);
  Routine LoadItems(Department department);
  Routine RebuildGrid();

  // Items, filters and My Offers (TopShopItems.cpp)
  Routine HandleItem(Ref<TopShopItemEntry> tile);
  Routine ShowDetails();
  Routine ItemReload(bool showRecommended);
  void SetSelectionMode();
  void ResetSelectionMode();
  void UpdateSelection(const std::shared_ptr<Item>& item);
  Routine RunFilter();
  Routine HandleQuickFilter(QuickItemSortOrder order, bool isOn);
  void ResetQuickFilters();
  void ResetFilterData(bool clampContent);
  Routine SetupMyOffers();
  RoutineOf<Items> GetDiscountClubs();
  void HideContent(bool hide);
  void OnOffersComplete(BaseCommand* command);
  void OnPlayerUpdate(Player& player);
  Routine RefreshMyOffers();

  // Links (TopShopLinks.cpp)
  Routine SetSelectedInitialTab();
  Routine SetTabFromDeepLink();
  RoutineOf<std::shared_ptr<Item>> LoadDeepLinkItem(std::string id);
  Routine ShowLinkedItem(std::shared_ptr<Item> item);
  Routine SetPanelForDeepLinkItem(std::shared_ptr<Item> item);
  Routine HandleDeepLinkItem(std::shared_ptr<Item> item);
  Routine LoadDeepLinkPromoAsset();
  Routine LoadDeepLinkCategory(ItemCategory category);
  Routine HandleBillboard(Billboard billboard);
  Routine ShowDeepLinkCategory(Billboard billboard);
  static void ResetPendingPromotion();
  void PreparePanelForReload();
  void SetPanelForDepartment(ItemCategory category);
  void InitApparelFilterData();

  std::shared_ptr<TopShopData> shopData;
  TopShopDeepLink deepLink = TopShopDeepLink::None;  // the tab that the store opened at, or that was picked last
  ZazUrazDeepLink shopDeepLink;
  bool deepLinkedFlow = false;  // the pending promotion is still to be shown
  bool noExistingFlashSales = false;
  bool isPageLoaded = false;  // the catalogue's list is that of its department and category
  bool isComparing = false, areOffersStale = false, isLeaving = false;

  Ref<TopShopMainPanel> mainPanel;
  Ref<ClickListener> click;
  std::shared_ptr<NavHandle> navHandle;
  Ref<TopShopDetailCardCommand> cardCommand;
  Ref<TopShopMyOffersCommand> myOffersCommand;
  Ref<FTEMessageCommand> zazUrazFteCommand;
  Ref<TieredSpenderProgressBarWidgetCommand> tieredSpenderProgressBarWidgetCommand;
  Ref<GameObject> tieredSpenderLocator;
};
