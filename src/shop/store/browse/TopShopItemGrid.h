#pragma once
#include "engine/ui/UiPanel.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/TemplateParts.h"
#include "shop/store/TopShopFilterData.h"

class ClickListener;
class TopShopBundleCardEntry;
class TopShopParentEntry;
struct Billboard;

// The grid of the store's screen: it scrolls sideways, with the tiles of items or with billboards. Every cell has its
// own distance from the grid's left edge, so that the cells far from the view can be switched off: layout and drawing
// then cost the same however long the page is.
class TopShopItemGrid final : public TemplateParts {
 public:
  void Init(const Ref<ClickListener>& clicks);  // which hear of what is pressed in it

  void AddItems(const TopShopFilterData& filterData);  // those of the page that the catalogue has loaded
  Routine DisplayMore();                               // lays them out again, and shows them from the first
  void AddBillboards(const std::vector<Billboard>& billboards);
  void DeleteEntries();
  static DateTime EndOfOffer(const Item& item);  // `Latest` without any
  DateTime EndOfLastOffer() const;               // of those that have ended; `Latest` without any
  int TotalEntries() const { return int(allItemEntries.size() + bundleEntries.size()); }

  void UpdateDisplayList();
  void StartItemListUpdates();
  void StopItemListUpdates();

  TopShopParentEntry* FindEntryForItem(const Item& item) const;
  void CenterOnItemEntry(const TopShopParentEntry* entry);
  TopShopBundleCardEntry* GetBundleCard(const GameObject* clicked) const;  // or none

 private:
  Routine UpdateDisplayItems();
  void FitGrid(std::size_t cells, int cellWidth);
  void SwitchOnNearPlaces();
  void AddItemEntry(std::shared_ptr<Item> item);

  Part<ScrollView> itemScrollView{this, "itemScrollView"};
  Part<UiPanel> scrollViewPanel{this, "scrollViewPanel"};
  Part<Widget> itemGrid{this, "itemGrid"};
  Part<GameObject> itemEntryPrefab{this, "itemEntryPrefab"};
  Part<GameObject> bundleCardPrefab{this, "bundleCardPrefab"};

  std::vector<Ref<TopShopParentEntry>> allItemEntries;
  std::vector<Ref<TopShopBundleCardEntry>> bundleEntries;
  Ref<ClickListener> clickListener;
  Ref<::Run> itemUpdateRoutine;
  Vector4 viewOfTiles{0};  // what was seen when they were last built
  bool buidingDisplayList = false;
};
