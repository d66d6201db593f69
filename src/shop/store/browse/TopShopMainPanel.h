#pragma once
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/motion/PlayTween.h"
#include "shop/store/TopShopFilterData.h"
#include "shop/store/browse/TopShopItemGrid.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class TopShopTabs;
struct Billboard;

// A sort button beside the grid.
class TopShopQuickFilterEntry final : public Component {
 public:
  void SetQuickFilter(QuickItemSortOrder order);
  Toggle* GetToggle() const { return gameObject->Find<Toggle>(); }

  QuickItemSortOrder quickSortOrder = QuickItemSortOrder::None;
};

// The store's screen: its tabs, and a grid that scrolls sideways with the tiles of items or with billboards.
class TopShopMainPanel final : public BasePanel {
 public:
  enum class SelectionMode { Default, Comparing };

  void Init();
  Ref<ClickListener> CreateClickListener();  // always the same listener, with the panel's current buttons
  const Ref<ClickListener>& GetClickListener() const { return clickListener; }
  Routine FadeOn();
  Routine FadeOff();

  Ref<TopShopTabs> tabs;

  // The grid
  Part<TopShopItemGrid> grid{this, "itemScrollView"};
  Routine ChangeMainCategory(TopShopFilterData filterData);  // fills the grid with the loaded page
  Routine SetToDeals(std::vector<Billboard> billboards);
  void SetForItemReload();
  void DisplayItemLoader(bool show) { loadingParent->SetActive(show); }
  void ShowScrollBar(bool show) { scrollBarParent->SetActive(show); }

  // Sorting, filtering and comparing
  void ShowShelf(const ZazUrazLogic::Shelf& shown);  // shows the sort buttons for the shelf's items
  const ZazUrazLogic::Shelf& CurrentShelf() const { return shelf; }
  void HighlightQuickFilter(const TopShopFilterData& filterData);
  void FilterOn();  // the mark on the filter button
  void FilterOff();
  void FilterParentOn();  // the button itself
  void FilterParentOff();
  void SetFilterFTE();  // it pulses until it has been used once
  void StopFilterFTE();
  void CompareOn();
  void CompareOff();
  void OnSelectionMode(SelectionMode mode);

  // Notices on an empty page
  void CheckResults(const std::string& lock = {});  // `lock`: what the next locked item requires
  void ResetSearchTweens();
  void NoResultsTweenOn();
  void NoResultsTweenOff();
  void NoPassesTweenOn();
  void NoPassesTweenOff();

  Part<Toggle> compareToggle{this, "compareToggle"};
  Part<Button> filterButton{this, "filterButton"};
  Part<Button> ccButton{this, "ccButton"};
  Part<Button> showLockedButton{this, "showLockedButton"};
  Part<GameObject> loaderPrefab{this, "loaderPrefab"};  // for a card that has to wait

 private:
  void Created() override;
  void Play(int group);  // from its start

  void AddQuickFilter(QuickItemSortOrder order);
  void SetCompare();

  Part<GameObject> scrollBarParent{this, "scrollBarParent"};
  Part<GameObject> quickFilterGrid{this, "quickFilterGrid"};
  Part<GameObject> quickFilterPrefab{this, "quickFilterPrefab"};
  Part<PlayTween> playTween{this, "playTween"};
  Part<GameObject> filterButtonTween{this, "filterButtonTween"};
  Part<GameObject> comparisonInfoParent{this, "comparisonInfoParent"};
  Part<GameObject> loadingParent{this, "loadingParent"};
  Part<Widget> noSearchResults{this, "noSearchResults"};
  Part<GameObject> nothingHere{this, "nothingHere"}, onlyLocked{this, "onlyLocked"};  // only one is shown
  Part<Label> lockLabel{this, "lockLabel"};
  Part<Widget> noPasses{this, "noPasses"};
  Part<Widget> filterPanel{this, "filterPanel"};

  ZazUrazLogic::Shelf shelf;
  std::vector<Ref<TopShopQuickFilterEntry>> quickFilterEntries;
  Ref<ClickListener> clickListener = New<ClickListener>();
  bool filterButtonOffScreen = false, isFilterMarked = false;
};

Ref<TopShopMainPanel> CreateTopShopMainPanel();
