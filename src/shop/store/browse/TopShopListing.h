#pragma once
#include "engine/object/GameObject.h"
#include "shop/store/TopShopFilterData.h"

class TopShopCommand;
class TopShopComparison;
class TopShopMainPanel;
class ZazUrazLoaderCommand;
struct TopShopData;

// The items of the store's page on show: the catalogue's list for its shelf, and what filters and orders make of it.
class TopShopListing final : public Component {
 public:
  using Department = ZazUrazLogic::ZazUrazDepartment;
  using Shelf = ZazUrazLogic::Shelf;

  void Init(TopShopCommand* ofStore, TopShopMainPanel* panel, TopShopComparison* compared,
            const std::shared_ptr<TopShopData>& data);

  TopShopFilterData& Filter();  // with the shelf

  void SetSectionsToLoad(Shelf shelf);
  void PreparePanelForReload();
  // What a link shows or hides on its page isn't the player's choice, and ends with the page.
  void BeginLink();
  void EndLink();
  void MarkFilter();                       // on its button
  RoutineOf<bool> LoadShelf(Shelf shelf);  // its list alone; the grid is still to be built
  Routine LoadShopItems();                 // the same for the shelf that was set, in sight of the player
  Routine LoadItems();
  Routine RebuildGrid();
  // Loads the page's list while the player goes on, and answers whether it is there, without offers that have ended.
  RoutineOf<bool> Renew();
  void StopRenewal();

  Routine RunFilter();
  Routine ShowLocked();
  Routine HandleQuickFilter(QuickItemSortOrder order, bool isOn);
  void ResetFilterData(bool clampContent);

  bool isPageLoaded = false;  // the catalogue's list is that of the shelf

 private:
  RoutineOf<bool> RunLoader(bool displayLoader);
  Routine ShowNewOrder();
  void ResetQuickFilters();

  std::shared_ptr<TopShopData> shopData;
  std::optional<TopShopFilterData> ownFilter;  // the player's, while that of a link is on
  Weak<TopShopCommand> store;
  Weak<TopShopMainPanel> mainPanel;
  Weak<TopShopComparison> comparison;
  Ref<ZazUrazLoaderCommand> renewal;
  ItemSortOrder loadedOrder = ItemSortOrder::Recommended;  // in which the server has sent the list
};
