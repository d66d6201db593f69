/*
 * Marks the selected tab and page button, and swaps the row of pages below the tabs. The methods
 * that bring a row go through TweenHeader, which notes the requested row before it waits, so that
 * of overlapping requests the last one wins. MoveMark keeps one button marked in each of the two
 * levels. Brand tabs are tied to their brands by position alone, so the order of brandButtons
 * matters wherever a brand is looked up.
 */
#include "shop/store/browse/TopShopTabs.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "shop/store/TopShopLogic.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

static constexpr int headerOnTweenGroup = 86;  // its negative takes a row away

void TopShopTabs::Init() {
  clubsHeaderTween->gameObject->SetActive(false);
  UpdateOffersLabel();
}

// Brand 0 stands for no brand, as in SetRecommendedTab, so the tab at index 0 belongs to Brand(1).
static std::string BrandCodeOfTab(std::size_t index) {
  return TopShopLogic::ApparelBrandCode(ZazUrazDeepLink::Brand(index + 1));
}
std::optional<std::string> TopShopTabs::FindBrandOfTab(const GameObject* clicked) const {
  for (std::size_t i = 0; i < brandButtons.size(); ++i) {
    if (brandButtons[i]->gameObject == clicked) return BrandCodeOfTab(i);
  }
  return std::nullopt;
}

Routine TopShopTabs::TweenHeader(Ref<PlayTween> row, Ref<DynamicButton> subHeader) {
  constexpr auto forward = PlayTween::Direction::Forward;
  // The new row is noted before the first wait. If balls are requested while the deals row is
  // still leaving for clubs, the clubs call finds balls noted here and stops, and the balls call
  // brings its own row.
  const Ref<PlayTween> before(static_cast<PlayTween*>(std::exchange(currentHeaderTween, row)));
  // Comes before the early return, because SetRecommended must move the page mark even if the
  // deals row is already shown.
  if (subHeader) SetSubCategorySelection(subHeader);
  if (before == row) co_return;
  if (before) {
    co_await PlayTweenHelper::PlayTweenAndWaitForFinish(before, -headerOnTweenGroup, forward, true);
    // Deactivated only after the tween has finished; otherwise the row would vanish instead of
    // moving away.
    before->gameObject->SetActive(false);
  }
  if (static_cast<PlayTween*>(currentHeaderTween) != row) co_return;  // another row has been requested
  row->gameObject->SetActive(true);
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(row, headerOnTweenGroup, forward, true);
}

// This isn't a coroutine, so the event is raised during the call itself, before the returned
// routine is awaited.
Routine TopShopTabs::SetDeals() {
  onPage.Raise(false);
  return TweenHeader(dealsHeaderTween);
}
Routine TopShopTabs::SetClubs() { return TweenHeader(clubsHeaderTween); }
Routine TopShopTabs::SetBalls() { return TweenHeader(ballsHeaderTween); }
Routine TopShopTabs::SetOthers() { return TweenHeader(otherHeaderTween); }
Routine TopShopTabs::SetRecommended() { return TweenHeader(dealsHeaderTween, subheaderRecommendationsButton); }
Routine TopShopTabs::SetApparel() {
  // Here the event waits until the row change has ended, unlike in SetDeals.
  co_await TweenHeader(apparelHeaderTween);
  onPage.Raise(false);
}

// A null tab or the one already marked changes nothing. The old mark is taken off first, if its
// button still exists.
static void MoveMark(Weak<DynamicButton>& marked, DynamicButton* tab) {
  if (!tab || tab == static_cast<DynamicButton*>(marked)) return;
  if (marked) marked->SetDeactivated();
  tab->SetActivated();
  marked = tab;
}
void TopShopTabs::SetCategorySelection(DynamicButton* tab) { MoveMark(selectedHeaderButton, tab); }
void TopShopTabs::SetSubCategorySelection(DynamicButton* tab) {
  if (!tab) return;
  MoveMark(selectedSubHeaderButton, tab);
  // Raised even if the tab was already marked, since MoveMark's early return ends only MoveMark.
  // Listeners thus get the state again on a repeated click.
  onPage.Raise(
      std::ranges::any_of(categoriesThatCanBeFiltered, [tab](GameObject* page) { return page == tab->gameObject; }));
}

void TopShopTabs::SetInitialButtons() {
  // An earlier selection is kept. It is activated directly, because MoveMark would skip a tab that
  // is already marked.
  if (selectedHeaderButton) return selectedHeaderButton->SetActivated();
  SetCategorySelection(featuredButton);
  SetSubCategorySelection(subheaderSpecialsButton);
}

void TopShopTabs::OpenDepartments() {
  for (DynamicButton* tab : {&*featuredButton, &*clubsButton, &*ballsButton, &*apparelButton, &*otherButton}) {
    ClickListener::EnableGameObject(tab->gameObject);
  }
}

// Several departments share the clubs tab. Null means that no tab fits, and MoveMark then leaves
// the mark where it is.
DynamicButton* TopShopTabs::FindTabOfDepartment(Department department) const {
  using enum Department;
  switch (department) {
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

void TopShopTabs::SetRecommendedTab(const ZazUrazLogic::Shelf& shelf) {
  SetCategorySelection(FindTabOfDepartment(shelf.department));
  const auto show = [this](const Ref<PlayTween>& row, const Ref<DynamicButton>& page) {
    // Started without waiting, because this method isn't a coroutine; the row may still be moving
    // when it returns.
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
      // The same shift by one as in BrandCodeOfTab: brand 3 is the tab at index 2.
      return show(apparelHeaderTween, brandButtons.at(brand - 1));
    default: return;
  }
}

// Shows exactly the tabs whose code is in the list, so an empty list hides them all. Codes without
// a tab are ignored.
void TopShopTabs::ToggleBrandTabs(const std::vector<std::string>& brandCodes) {
  for (std::size_t i = 0; i < brandButtons.size(); ++i) {
    brandButtons[i]->gameObject->SetActive(std::ranges::find(brandCodes, BrandCodeOfTab(i)) != brandCodes.end());
  }
}
DynamicButton* TopShopTabs::FindFirstBrand() const {
  const auto first =
      std::ranges::find_if(brandButtons, [](const DynamicButton* brand) { return brand->gameObject->IsActive(); });
  return first == brandButtons.end() ? nullptr : *first;
}
void TopShopTabs::HideSalesTab() { subheaderFlashSalesButton->gameObject->SetActive(false); }
// One button serves both purposes, and the configuration picks its label. It is read during Init,
// so a later change doesn't reach the label by itself.
void TopShopTabs::UpdateOffersLabel() {
  const bool hasOffers = MobileConfigRepository::Vars().enableMyOffers;
  subheaderRecommendationsButton->SetLabel(
      StringTable::GetExpandedString(hasOffers ? "TopShop.MyOffers" : "TopShop.Recommended"));
}
