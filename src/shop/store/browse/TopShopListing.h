#pragma once
#include "engine/object/GameObject.h"
#include "shop/store/TopShopFilterData.h"

class TopShopCommand;
class TopShopComparison;
class TopShopMainPanel;
class ZazUrazLoaderCommand;
struct TopShopData;

// Loads, filters and sorts the items of the store's current page.
class TopShopListing final : public Component {
 public:
  using Department = ZazUrazLogic::ZazUrazDepartment;
  using Shelf = ZazUrazLogic::Shelf;

  void Init(TopShopCommand* ofStore, TopShopMainPanel* panel, TopShopComparison* compared,
            const std::shared_ptr<TopShopData>& data);

  TopShopFilterData& Filter();  // with the shelf

  void SetSectionsToLoad(Shelf shelf);
  void PreparePanelForReload();
  // A link's filters apply only to the page that the link opens. EndLink() restores the player's own.
  void BeginLink();
  void EndLink();
  void MarkFilter();                       // on its button
  RoutineOf<bool> LoadShelf(Shelf shelf);  // loads only the list; call RebuildGrid() afterwards
  Routine LoadShopItems();                 // the same for the current shelf, with a loading indicator
  Routine LoadItems();
  Routine RebuildGrid();
  // Reloads the page's list in the background. Returns false if that failed or the list still contains expired offers.
  RoutineOf<bool> Renew();
  void StopRenewal();

  Routine RunFilter();
  Routine ShowLocked();
  Routine HandleQuickFilter(QuickItemSortOrder order, bool isOn);
  void ResetFilterData(bool clampContent);

  bool isPageLoaded = false;  // the loaded list belongs to the current shelf

 private:
  RoutineOf<bool> RunLoader(bool displayLoader);
  Routine ShowNewOrder();
  void ResetQuickFilters();

  std::shared_ptr<TopShopData> shopData;
  std::optional<TopShopFilterData> ownFilter;  // the player's own, while a link's filter is active
  Weak<TopShopCommand> store;
  Weak<TopShopMainPanel> mainPanel;
  Weak<TopShopComparison> comparison;
  Ref<ZazUrazLoaderCommand> renewal;
  ItemSortOrder loadedOrder = ItemSortOrder::Recommended;  // in which the server has sent the list
};
