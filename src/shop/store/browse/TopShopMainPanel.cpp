// The store's screen around its grid: tabs, sorting and notices.
#include "shop/store/browse/TopShopMainPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/strings/StringTable.h"
#include "data/JexResources.h"
#include "engine/ui/motion/Tweens.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/tiles/TopShopBundleCardEntry.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateTopShopMainPanel, TopShopMainPanel, "TopShop/TopShopMainPanel", BaseWidth)

// Each group's negative takes away what the group brings.
static constexpr int fadeInTweenGroup = 10, compareOnTweenGroup = 15, filterParentOnTweenGroup = 25,
                     noResultsOnTweenGroup = 35, filterOnTweenGroup = 45, noPassesOnTweenGroup = 55,
                     headerOnTweenGroup = 86;
static constexpr const char* filterHintSetting = "topshop.gifting";

void TopShopQuickFilterEntry::SetQuickFilter(QuickItemSortOrder order) {
  quickSortOrder = order;
  gameObject->name = "QuickSort" + NameOf(order);
  const bool isRecommended = order == QuickItemSortOrder::Recommended;
  gameObject->FindInChildren<Label>()->SetText(
      StringTable::GetExpandedString(isRecommended ? "TopShop.Recommended" : "Equipment." + NameOf(order)));
}

void TopShopMainPanel::Init() {
  playTween->gameObject->Find<Widget>()->SetAlpha(0);
  clubsHeaderTween->gameObject->SetActive(false);
  compareToggle->gameObject->Find<Widget>()->SetAlpha(0);
  compareToggle->SetEnabled(false);
  FilterParentOff();
  UpdateOffersLabel();
  grid->Init(clickListener);
  SetFilterFTE();
  filterButton->onClick.Add(this, [this](GameObject*) { StopFilterFTE(); });
}

std::vector<Ref<DynamicButton>> TopShopMainPanel::AllTabs() const {
  std::vector<Ref<DynamicButton>> tabs;
  for (DynamicButton* tab : gameObject->FindAllInChildren<DynamicButton>(GameObject::Search::All)) {
    tabs.emplace_back(tab);
  }
  return tabs;
}

// Tiles, billboards and quick sorts are attached when they are made.
Ref<ClickListener> TopShopMainPanel::CreateClickListener() {
  clickListener->Attach(compareToggle);
  clickListener->Attach(filterButton);
  clickListener->Attach(ccButton);
  for (const auto& tab : AllTabs()) clickListener->Attach(tab->gameObject);
  return clickListener;
}

static std::string BrandCodeOfTab(std::size_t index) {
  return TopShopLogic::ApparelBrandCode(ZazUrazDeepLink::Brand(index + 1));
}
std::optional<std::string> TopShopMainPanel::FindBrandOfTab(const GameObject* clicked) const {
  for (std::size_t i = 0; i < brandButtons.size(); ++i) {
    if (brandButtons[i]->gameObject == clicked) return BrandCodeOfTab(i);
  }
  return std::nullopt;
}

void TopShopMainPanel::Play(int group) {
  for (Tween* tween : Tween::AllOf(*gameObject, -group, true)) tween->SetEnabled(false);
  PlayTweenHelper::PlayTweenGroup(playTween, group, true);
}
Routine TopShopMainPanel::FadeOn() { return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeInTweenGroup); }
Routine TopShopMainPanel::FadeOff() { return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, -fadeInTweenGroup); }

// ---- Tabs

Routine TopShopMainPanel::TweenHeader(Ref<PlayTween> row, Ref<DynamicButton> subHeader) {
  constexpr auto forward = PlayTween::Direction::Forward;
  const Ref<PlayTween> before(static_cast<PlayTween*>(std::exchange(currentHeaderTween, row)));
  if (subHeader) SetSubCategorySelection(subHeader);
  if (before == row) co_return;
  if (before) {
    co_await PlayTweenHelper::PlayTweenAndWaitForFinish(before, -headerOnTweenGroup, forward, true);
    before->gameObject->SetActive(false);
  }
  if (static_cast<PlayTween*>(currentHeaderTween) != row) co_return;  // another row was asked for meanwhile
  row->gameObject->SetActive(true);
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(row, headerOnTweenGroup, forward, true);
}

Routine TopShopMainPanel::SetDeals() {
  FilterParentOff();
  return TweenHeader(dealsHeaderTween);
}
Routine TopShopMainPanel::SetClubs() { return TweenHeader(clubsHeaderTween); }
Routine TopShopMainPanel::SetBalls() { return TweenHeader(ballsHeaderTween); }
Routine TopShopMainPanel::SetOthers() { return TweenHeader(otherHeaderTween); }
Routine TopShopMainPanel::SetRecommended() { return TweenHeader(dealsHeaderTween, subheaderRecommendationsButton); }
Routine TopShopMainPanel::SetApparel() {
  co_await TweenHeader(apparelHeaderTween);
  FilterParentOff();
}

static void MoveMark(Weak<DynamicButton>& marked, DynamicButton* tab) {
  if (!tab || tab == static_cast<DynamicButton*>(marked)) return;
  if (marked) marked->SetDeactivated();
  tab->SetActivated();
  marked = tab;
}
void TopShopMainPanel::SetCategorySelection(DynamicButton* tab) { MoveMark(selectedHeaderButton, tab); }
void TopShopMainPanel::SetSubCategorySelection(DynamicButton* tab) {
  if (!tab) return;
  MoveMark(selectedSubHeaderButton, tab);
  const bool canBeFiltered =
      std::ranges::any_of(categoriesThatCanBeFiltered, [tab](GameObject* page) { return page == tab->gameObject; });
  canBeFiltered ? FilterParentOn() : FilterParentOff();
}

void TopShopMainPanel::SetInitialButtons() {
  if (selectedHeaderButton) return selectedHeaderButton->SetActivated();
  SetCategorySelection(featuredButton);
  SetSubCategorySelection(subheaderSpecialsButton);
}

DynamicButton* TopShopMainPanel::FindTabOfDepartment() const {
  using enum ZazUrazLogic::ZazUrazDepartment;
  switch (shelf.department) {
    case Clubs:
    case ClubSets:
    case CoinGear: return clubsButton;
    case Balls: return ballsButton;
    case Accessories: return otherButton;
    case Apparel: return apparelButton;
    case None: return featuredButton;
    default: return nullptr;
  }
}

void TopShopMainPanel::SetRecommendedTab() {
  SetCategorySelection(FindTabOfDepartment());
  const auto show = [this](const Ref<PlayTween>& row, const Ref<DynamicButton>& page) {
    StartRoutine(TweenHeader(row, page));
  };
  const auto brand = std::size_t(*ZazUrazLogic::selectedMenuBrand);
  using enum ItemCategory;
  switch (shelf.category) {
    case Drivers: return show(clubsHeaderTween, subheaderDriversButton);
    case Woods_Hybrids: return show(clubsHeaderTween, subheaderWoodHybridsButton);
    case Irons: return show(clubsHeaderTween, subheaderIronsButton);
    case Wedges: return show(clubsHeaderTween, subheaderWedgesButton);
    case Putters: return show(clubsHeaderTween, subheaderPuttersButton);
    case CoinGear:
    case ClubSets: return show(clubsHeaderTween, subheaderSetsButton);
    case BallEffects: return show(otherHeaderTween, subheaderBallEffectsButton);
    case Enhancements: return show(otherHeaderTween, subheaderEnhancementsButton);
    case Passes: return show(otherHeaderTween, subheaderPassesButton);
    case Subscriptions: return show(otherHeaderTween, subheaderMembershipsButton);
    case PremiumBalls: return show(ballsHeaderTween, subheaderBallsButton);
    case SponsoredBalls: return show(ballsHeaderTween, subheaderSponsoredBallsButton);
    case ZuzuGear:
      if (brand == 0) return show(apparelHeaderTween, subheaderApparelButton);
      return show(apparelHeaderTween, brandButtons.at(brand - 1));
    default: return;
  }
}

void TopShopMainPanel::ToggleBrandTabs(const std::vector<std::string>& brandCodes) {
  for (std::size_t i = 0; i < brandButtons.size(); ++i) {
    brandButtons[i]->gameObject->SetActive(std::ranges::find(brandCodes, BrandCodeOfTab(i)) != brandCodes.end());
  }
}
void TopShopMainPanel::HideSalesTab() { subheaderFlashSalesButton->gameObject->SetActive(false); }
void TopShopMainPanel::UpdateOffersLabel() {
  const bool hasOffers = MobileConfigRepository::Vars().enableMyOffers;
  subheaderRecommendationsButton->SetLabel(
      StringTable::GetExpandedString(hasOffers ? "TopShop.MyOffers" : "TopShop.Recommended"));
}

// ---- Sorting, filtering and comparing

static std::vector<QuickItemSortOrder> QuickSortsOf(const ZazUrazLogic::Shelf& shelf) {
  using enum QuickItemSortOrder;
  using Department = ZazUrazLogic::ZazUrazDepartment;
  const Department department = shelf.department;
  if (department == Department::Balls) return {Recommended, Distance, Spin};
  if (department != Department::Clubs && department != Department::ClubSets) return {};
  switch (shelf.category) {
    case ItemCategory::Drivers: return {Recommended, Distance, MeterSpeed};
    case ItemCategory::Woods_Hybrids:
    case ItemCategory::Putters: return {Recommended, Precision, MeterSpeed};
    case ItemCategory::Irons: return {Recommended, Distance, Precision, Spin};
    case ItemCategory::Wedges: return {Recommended, Precision, Spin};
    default: return {Recommended};
  }
}

void TopShopMainPanel::ShowShelf(const ZazUrazLogic::Shelf& shown) {
  shelf = shown;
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

void TopShopMainPanel::HighlightQuickFilter(const TopShopFilterData& filterData) {
  QuickItemSortOrder lit = filterData.quickFilterOrder;
  if (lit == QuickItemSortOrder::None && filterData.itemSortOrder == ItemSortOrder::Recommended) {
    lit = QuickItemSortOrder::Recommended;
  }
  for (const auto& entry : quickFilterEntries)
    entry->GetToggle()->Set(entry->quickSortOrder == lit, Toggle::Notify::No);
}

void TopShopMainPanel::FilterOn() {
  if (!std::exchange(isFilterMarked, true)) Play(filterOnTweenGroup);
}
void TopShopMainPanel::FilterOff() {
  if (std::exchange(isFilterMarked, false)) Play(-filterOnTweenGroup);
}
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
  pulse->Sample(0, false);
  pulse->SetEnabled(false);
}

void TopShopMainPanel::CompareOn() {
  compareToggle->SetEnabled(true);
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
  co_await EndOfFrame();
  if (!*ZazUrazLogic::itemsList) co_return CheckResults();

  grid->AddItems(filterData);
  HighlightQuickFilter(filterData);
  CheckResults();
  co_await grid->DisplayMore();
}

Routine TopShopMainPanel::SetToDeals(std::vector<Billboard> billboards) {
  grid->DeleteEntries();
  co_await EndOfFrame();
  grid->AddBillboards(billboards);
  CheckResults();
  co_await SetDeals();
}

void TopShopMainPanel::SetForItemReload() {
  DisplayItemLoader(true);
  ResetSearchTweens();
  grid->DeleteEntries();
}

void TopShopMainPanel::CheckResults() {
  const bool isPassesView =
      shelf == ZazUrazLogic::Shelf{ZazUrazLogic::ZazUrazDepartment::Accessories, ItemCategory::Passes};
  if (grid->TotalEntries() > 0) {
    ResetSearchTweens();
  } else if (isPassesView && !PlayerLogic::InCountryClub()) {
    NoPassesTweenOn();
  } else {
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
  if (noSearchResults->Alpha() > 0) Play(-noResultsOnTweenGroup);
}
void TopShopMainPanel::NoPassesTweenOn() {
  ccButton->gameObject->SetActive(true);
  Play(noPassesOnTweenGroup);
}
void TopShopMainPanel::NoPassesTweenOff() {
  ccButton->gameObject->SetActive(false);
  if (noPasses->Alpha() > 0) Play(-noPassesOnTweenGroup);
}
