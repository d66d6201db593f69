#pragma once
#include "data/images/DynamicButton.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/motion/PlayTween.h"
#include "shop/store/TopShopFilterData.h"
#include "shop/store/browse/TopShopItemGrid.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct Billboard;

// One of the orders that are offered beside the grid.
class TopShopQuickFilterEntry final : public Component {
 public:
  void SetQuickFilter(QuickItemSortOrder order);
  Toggle* GetToggle() const { return gameObject->Find<Toggle>(); }

  QuickItemSortOrder quickSortOrder = QuickItemSortOrder::None;
};

// The store's screen: five tabs, the row of the chosen one's pages, and a grid that scrolls sideways with the tiles of
// items or with billboards.
class TopShopMainPanel final : public BasePanel {
 public:
  enum class SelectionMode { Default, Comparing };
  using Tab = Part<DynamicButton>;

  void Init();
  Ref<ClickListener> CreateClickListener();  // always the same one, with what has been added to the panel since
  const Ref<ClickListener>& GetClickListener() const { return clickListener; }
  std::optional<std::string> FindBrandOfTab(const GameObject* clicked) const;
  Routine FadeOn();
  Routine FadeOff();

  // Tabs, and their rows of pages
  Routine SetDeals();
  Routine SetClubs();
  Routine SetBalls();
  Routine SetApparel();
  Routine SetOthers();
  Routine SetRecommended();
  void SetCategorySelection(DynamicButton* tab);
  void SetSubCategorySelection(DynamicButton* tab);
  void SetInitialButtons();
  void SetRecommendedTab();  // marks the shelf's own page
  void ToggleBrandTabs(const std::vector<std::string>& brandCodes);
  void HideSalesTab();
  void UpdateOffersLabel();

  // The grid
  Part<TopShopItemGrid> grid{this, "itemScrollView"};
  Routine ChangeMainCategory(TopShopFilterData filterData);  // fills it from the page that the catalogue has loaded
  Routine SetToDeals(std::vector<Billboard> billboards);
  void SetForItemReload();
  void DisplayItemLoader(bool show) { loadingParent->SetActive(show); }
  void ShowScrollBar(bool show) { scrollBarParent->SetActive(show); }

  // Sorting, filtering and comparing
  void ShowShelf(const ZazUrazLogic::Shelf& shown);  // with the orders that suit its items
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

  // What an empty page says
  void CheckResults();
  void ResetSearchTweens();
  void NoResultsTweenOn();
  void NoResultsTweenOff();
  void NoPassesTweenOn();
  void NoPassesTweenOff();

  Tab featuredButton{this, "featuredButton"};
  Tab clubsButton{this, "clubsButton"};
  Tab ballsButton{this, "ballsButton"};
  Tab apparelButton{this, "apparelButton"};
  Tab otherButton{this, "otherButton"};
  Tab subheaderSpecialsButton{this, "subheaderSpecialsButton"};
  Tab subheaderFlashSalesButton{this, "subheaderFlashSalesButton"};
  Tab subheaderRecommendationsButton{this, "subheaderRecommendationsButton"};
  Tab subheaderDriversButton{this, "subheaderDriversButton"};
  Tab subheaderWoodHybridsButton{this, "subheaderWoodHybridsButton"};
  Tab subheaderIronsButton{this, "subheaderIronsButton"};
  Tab subheaderWedgesButton{this, "subheaderWedgesButton"};
  Tab subheaderPuttersButton{this, "subheaderPuttersButton"};
  Tab subheaderSetsButton{this, "subheaderSetsButton"};
  Tab subheaderBallsButton{this, "subheaderBallsButton"};
  Tab subheaderSponsoredBallsButton{this, "subheaderSponsoredBallsButton"};
  Tab subheaderApparelButton{this, "subheaderApparelButton"};
  Tab subheaderBallEffectsButton{this, "subheaderBallEffectsButton"};
  Tab subheaderEnhancementsButton{this, "subheaderEnhancementsButton"};
  Tab subheaderPassesButton{this, "subheaderPassesButton"};
  Tab subheaderMembershipsButton{this, "subheaderMembershipsButton"};
  Part<Toggle> compareToggle{this, "compareToggle"};
  Part<Button> filterButton{this, "filterButton"};
  Part<Button> ccButton{this, "ccButton"};
  Part<GameObject> loaderPrefab{this, "loaderPrefab"};  // for a card that has to wait

 private:
  Routine TweenHeader(Ref<PlayTween> row, Ref<DynamicButton> subHeader = {});
  std::vector<Ref<DynamicButton>> AllTabs() const;
  DynamicButton* FindTabOfDepartment() const;
  void Play(int group);  // from its start

  void AddQuickFilter(QuickItemSortOrder order);
  void SetCompare();

  PartList<DynamicButton> brandButtons{this, "brandButtons"};  // in the order of `ZazUrazDeepLink::Brand`
  PartList<GameObject> categoriesThatCanBeFiltered{this, "categoriesThatCanBeFiltered"};
  Part<GameObject> scrollBarParent{this, "scrollBarParent"};
  Part<GameObject> quickFilterGrid{this, "quickFilterGrid"};
  Part<GameObject> quickFilterPrefab{this, "quickFilterPrefab"};
  Part<PlayTween> playTween{this, "playTween"};
  Part<PlayTween> dealsHeaderTween{this, "dealsHeaderTween"};
  Part<PlayTween> clubsHeaderTween{this, "clubsHeaderTween"};
  Part<PlayTween> ballsHeaderTween{this, "ballsHeaderTween"};
  Part<PlayTween> apparelHeaderTween{this, "apparelHeaderTween"};
  Part<PlayTween> otherHeaderTween{this, "otherHeaderTween"};
  Part<GameObject> filterButtonTween{this, "filterButtonTween"};
  Part<GameObject> comparisonInfoParent{this, "comparisonInfoParent"};
  Part<GameObject> loadingParent{this, "loadingParent"};
  Part<Widget> noSearchResults{this, "noSearchResults"};
  Part<Widget> noPasses{this, "noPasses"};
  Part<Widget> filterPanel{this, "filterPanel"};

  ZazUrazLogic::Shelf shelf;
  std::vector<Ref<TopShopQuickFilterEntry>> quickFilterEntries;
  Ref<ClickListener> clickListener = New<ClickListener>();
  bool filterButtonOffScreen = false, isFilterMarked = false;
  Weak<DynamicButton> selectedHeaderButton, selectedSubHeaderButton;
  Weak<PlayTween> currentHeaderTween;
};

Ref<TopShopMainPanel> CreateTopShopMainPanel();
