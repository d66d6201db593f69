/*
 * Fills and animates the store's main screen. ShowShelf() remembers the shelf and builds its sort
 * buttons; ChangeMainCategory() and SetToDeals() then empty the grid, wait for the frame to end
 * and refill it. Both finish through CheckResults(), which picks a notice from the number of
 * entries and the remembered shelf, so ShowShelf() has to come before them. Much of the motion
 * runs through numbered tween groups, with flags or alpha checks that keep an effect from being
 * replayed when its state has not changed.
 */
#include "shop/store/browse/TopShopMainPanel.h"

#include "core/settings/PlayerPrefsHelper.h"
#include "core/strings/StringTable.h"
#include "data/JexResources.h"
#include "engine/ui/motion/Tweens.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopTabs.h"
#include "shop/store/card/ItemTexts.h"
#include "shop/store/tiles/TopShopBundleCardEntry.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateTopShopMainPanel, TopShopMainPanel, "TopShop/TopShopMainPanel", BaseWidth)

// The negative of each group reverses its effect.
static constexpr int fadeInTweenGroup = 10, compareOnTweenGroup = 15, filterParentOnTweenGroup = 25,
                     noResultsOnTweenGroup = 35, filterOnTweenGroup = 45, noPassesOnTweenGroup = 55;
// Only the presence of this setting counts. StopFilterFTE() stores it, and from then on
// SetFilterFTE() no longer starts the pulse.
static constexpr const char* filterHintSetting = "topshop.gifting";

void TopShopQuickFilterEntry::SetQuickFilter(QuickItemSortOrder order) {
  quickSortOrder = order;
  gameObject->name = "QuickSort" + NameOf(order);
  const bool isRecommended = order == QuickItemSortOrder::Recommended;
  gameObject->FindInChildren<Label>()->SetText(
      StringTable::GetExpandedString(isRecommended ? "TopShop.Recommended" : "Equipment." + NameOf(order)));
}

// The tabs have to be found here, because Init() already uses them. The filter button then follows
// each page change that they report.
void TopShopMainPanel::Created() {
  tabs = Ref<TopShopTabs>(PartOf<TopShopTabs>(gameObject));
  tabs->onPage.Add(this, [this](bool canBeFiltered) {
    if (canBeFiltered) {
      FilterParentOn();
    } else {
      FilterParentOff();
    }
  });
}

void TopShopMainPanel::Init() {
  playTween->gameObject->Find<Widget>()->SetAlpha(0);
  // The toggle starts out invisible and disabled, and stays so until CompareOn() enables it and
  // plays its tween.
  compareToggle->gameObject->Find<Widget>()->SetAlpha(0);
  compareToggle->SetEnabled(false);
  // The off-screen flag starts as false, so this call really plays the group that moves the button
  // away and sets the flag. Without it the first FilterParentOn() would play nothing.
  FilterParentOff();
  tabs->Init();
  grid->Init(clickListener);
  SetFilterFTE();
  filterButton->onClick.Add(this, [this](GameObject*) { StopFilterFTE(); });
}

// Tiles, billboards and quick sorts are attached when they are made.
Ref<ClickListener> TopShopMainPanel::CreateClickListener() {
  clickListener->Attach(compareToggle);
  clickListener->Attach(filterButton);
  clickListener->Attach(ccButton);
  clickListener->Attach(showLockedButton);
  // This reaches the tab buttons that exist at the moment of the call. Sort buttons come and go
  // with the shelf and are attached in AddQuickFilter() instead.
  for (DynamicButton* tab : gameObject->FindAllInChildren<DynamicButton>(GameObject::Search::All)) {
    clickListener->Attach(tab->gameObject);
  }
  return clickListener;
}

// Stops the opposite group first, so that two effects don't pull the same widgets in different
// directions. Play(-45), for example, disables the tweens of group 45 and then starts group -45.
void TopShopMainPanel::Play(int group) {
  for (Tween* tween : Tween::AllOf(*gameObject, -group, true)) tween->SetEnabled(false);
  PlayTweenHelper::PlayTweenGroup(playTween, group, true);
}
Routine TopShopMainPanel::FadeOn() { return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeInTweenGroup); }
Routine TopShopMainPanel::FadeOff() { return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, -fadeInTweenGroup); }

// ---- Sorting, filtering and comparing

static std::vector<QuickItemSortOrder> QuickSortsOf(const ZazUrazLogic::Shelf& shelf) {
  using enum QuickItemSortOrder;
  using Department = ZazUrazLogic::ZazUrazDepartment;
  const Department department = shelf.department;
  // For balls the department alone decides; the category is not looked at.
  if (department == Department::Balls) return {Recommended, Distance, Spin};
  // An empty list leaves the shelf without sort buttons.
  if (department != Department::Clubs && department != Department::ClubSets) return {};
  switch (shelf.category) {
    case ItemCategory::Drivers: return {Recommended, Distance, MeterSpeed};
    case ItemCategory::Woods_Hybrids:
    case ItemCategory::Putters: return {Recommended, Precision, MeterSpeed};
    case ItemCategory::Irons: return {Recommended, Distance, Precision, Spin};
    case ItemCategory::Wedges: return {Recommended, Precision, Spin};
    // Other club categories, such as ClubSets, get a single button.
    default: return {Recommended};
  }
}

void TopShopMainPanel::ShowShelf(const ZazUrazLogic::Shelf& shown) {
  shelf = shown;
  // The exchange empties the member before the loop, so it never holds a destroyed button. Each
  // toggle leaves the listener before its object goes.
  for (const auto& entry : std::exchange(quickFilterEntries, {})) {
    clickListener->Detach(entry->GetToggle());
    entry->gameObject->Destroy();
  }
  for (const QuickItemSortOrder order : QuickSortsOf(shelf)) AddQuickFilter(order);
}
void TopShopMainPanel::AddQuickFilter(QuickItemSortOrder order) {
  const auto entry = Instantiate(quickFilterPrefab, quickFilterGrid)->Add<TopShopQuickFilterEntry>();
  entry->SetQuickFilter(order);
  clickListener->Attach(entry->GetToggle());
  quickFilterEntries.push_back(entry);
}

// Lights at most one kind of button. With no quick sort chosen, the item order decides:
// Recommended lights the Recommended button, while another order leaves them all dark. The toggles
// are set without notification, so that showing the state is not taken for a choice by the player.
void TopShopMainPanel::HighlightQuickFilter(const TopShopFilterData& filterData) {
  QuickItemSortOrder lit = filterData.quickFilterOrder;
  if (lit == QuickItemSortOrder::None && filterData.itemSortOrder == ItemSortOrder::Recommended) {
    lit = QuickItemSortOrder::Recommended;
  }
  for (const auto& entry : quickFilterEntries)
    entry->GetToggle()->Set(entry->quickSortOrder == lit, Toggle::Notify::No);
}

void TopShopMainPanel::FilterOn() {
  // The exchange returns the previous state, so a second call in a row doesn't restart the tween.
  if (!std::exchange(isFilterMarked, true)) Play(filterOnTweenGroup);
}
void TopShopMainPanel::FilterOff() {
  if (std::exchange(isFilterMarked, false)) Play(-filterOnTweenGroup);
}
// The button is enabled on each call, but it moves only if it was off screen.
void TopShopMainPanel::FilterParentOn() {
  filterButton->SetEnabled(true);
  if (std::exchange(filterButtonOffScreen, false)) Play(filterParentOnTweenGroup);
}
void TopShopMainPanel::FilterParentOff() {
  filterButton->SetEnabled(false);
  if (!std::exchange(filterButtonOffScreen, true)) Play(-filterParentOnTweenGroup);
}

void TopShopMainPanel::SetFilterFTE() {
  if (!PlayerPrefsHelper::HasValue(filterHintSetting)) filterButtonTween->Find<TweenScale>()->PlayForward();
}
void TopShopMainPanel::StopFilterFTE() {
  PlayerPrefsHelper::SetInt(filterHintSetting, 1);
  auto* pulse = filterButtonTween->Find<TweenScale>();
  // Returns the button to the scale at the tween's start. Merely disabling the tween would freeze
  // it at whatever size the pulse had reached.
  pulse->Sample(0, false);
  pulse->SetEnabled(false);
}

void TopShopMainPanel::CompareOn() {
  compareToggle->SetEnabled(true);
  // Comparing uses one group played in both directions, not a negative group as in Play().
  PlayTweenHelper::PlayTweenGroup(playTween, compareOnTweenGroup, PlayTween::Direction::Forward, false);
}
void TopShopMainPanel::CompareOff() {
  compareToggle->SetEnabled(false);
  PlayTweenHelper::PlayTweenGroup(playTween, compareOnTweenGroup, PlayTween::Direction::Reverse, false);
}
void TopShopMainPanel::SetCompare() {
  if (!TopShopLogic::OffersComparison(shelf.department)) return CompareOff();
  if (grid->TotalEntries() >= 2) CompareOn();
}

void TopShopMainPanel::OnSelectionMode(SelectionMode mode) {
  const bool isComparing = mode == SelectionMode::Comparing;
  // Leaving the mode also releases the toggle, silently, so that this reset doesn't trigger
  // another change of mode.
  if (!isComparing) compareToggle->Set(false, Toggle::Notify::No);
  comparisonInfoParent->SetActive(isComparing);
  quickFilterGrid->SetActive(!isComparing);
  filterPanel->SetAlpha(isComparing ? 0 : 1);
  filterButton->gameObject->SetActive(!isComparing);  // unseen, it would still take touches
}

// ---- Notices

Routine TopShopMainPanel::ChangeMainCategory(TopShopFilterData filterData) {
  JexResources::UnloadUnusedAssets("TopShop MainPanel.CreateEntries");
  grid->DeleteEntries();
  // Gives the deleted entries the rest of the frame to go before new ones are added.
  co_await EndOfFrame();
  // Without a loaded list the grid stays empty, and CheckResults() shows the matching notice.
  if (!*ZazUrazLogic::itemsList) co_return CheckResults();

  grid->AddItems(filterData);
  HighlightQuickFilter(filterData);
  // The next locked item matters only if the grid stays empty: its requirement then replaces the
  // plain "nothing here" text.
  const auto next = TopShopLogic::FindNextLocked(filterData);
  CheckResults(next ? ItemTexts::Lock(*next) : "");
  co_await grid->DisplayMore();
}

Routine TopShopMainPanel::SetToDeals(std::vector<Billboard> billboards) {
  grid->DeleteEntries();
  co_await EndOfFrame();
  grid->AddBillboards(billboards);
  CheckResults();
  co_await tabs->SetDeals();
}

void TopShopMainPanel::SetForItemReload() {
  // The indicator stays on until someone calls DisplayItemLoader(false).
  DisplayItemLoader(true);
  ResetSearchTweens();
  grid->DeleteEntries();
}

void TopShopMainPanel::CheckResults(const std::string& lock) {
  const bool isPassesView =
      shelf == ZazUrazLogic::Shelf{ZazUrazLogic::ZazUrazDepartment::Accessories, ItemCategory::Passes};
  // Entries of any number clear both notices. An empty Passes page shows the country club notice
  // to players outside the club. In the remaining cases the text decides: with an empty `lock`
  // nothingHere appears, otherwise onlyLocked with that text.
  if (grid->TotalEntries() > 0) {
    ResetSearchTweens();
  } else if (isPassesView && !PlayerLogic::InCountryClub()) {
    NoPassesTweenOn();
  } else {
    lockLabel->SetText(lock);
    onlyLocked->SetActive(!lock.empty());
    nothingHere->SetActive(lock.empty());
    NoResultsTweenOn();
  }
  SetCompare();
}
void TopShopMainPanel::ResetSearchTweens() {
  NoResultsTweenOff();
  NoPassesTweenOff();
}
void TopShopMainPanel::NoResultsTweenOn() { Play(noResultsOnTweenGroup); }
void TopShopMainPanel::NoResultsTweenOff() {
  onlyLocked->SetActive(false);  // unseen, its button would still take touches
  // The reverse effect is played only if the notice can be seen; otherwise it would run on a page
  // that never showed it.
  if (noSearchResults->Alpha() > 0) Play(-noResultsOnTweenGroup);
}
void TopShopMainPanel::NoPassesTweenOn() {
  // NoPassesTweenOff() deactivates this button, so it has to be activated again before the notice
  // appears.
  ccButton->gameObject->SetActive(true);
  Play(noPassesOnTweenGroup);
}
void TopShopMainPanel::NoPassesTweenOff() {
  ccButton->gameObject->SetActive(false);
  if (noPasses->Alpha() > 0) Play(-noPassesOnTweenGroup);
}
