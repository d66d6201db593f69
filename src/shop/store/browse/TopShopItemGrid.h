#pragma once
#include "engine/ui/UiPanel.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/TemplateParts.h"
#include "shop/store/TopShopFilterData.h"

class ClickListener;
class TopShopBundleCardEntry;
class TopShopParentEntry;
struct Billboard;

// The store's grid of item tiles or billboards, which scrolls sideways. Each cell is positioned on its own, so that the
// cells far from the view can be disabled and long pages stay cheap.
class TopShopItemGrid final : public TemplateParts {
 public:
  void Init(const Ref<ClickListener>& clicks);  // `clicks` receives the clicks in the grid

  void AddItems(const TopShopFilterData& filterData);  // the loaded page's items
  Routine DisplayMore();                               // updates the layout and scrolls to the start
  void AddBillboards(const std::vector<Billboard>& billboards);
  void DeleteEntries();
  static DateTime EndOfOffer(const Item& item);  // `Latest` without any
  DateTime EndOfLastOffer() const;               // the latest end among expired offers, or DateTime::Latest()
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
  Vector4 viewOfTiles{0};  // the visible region at the last update of the tiles
  bool buidingDisplayList = false;
};
