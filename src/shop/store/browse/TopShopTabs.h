/*
 * Holds the store's tab buttons, the page buttons and the rows that carry them, and tracks which
 * are selected. A caller marks a tab with SetCategorySelection and brings its row with the
 * matching row method; the two steps are separate, except in SetRecommendedTab, which does both.
 * Picking a page raises onPage, which tells listeners whether that page can be filtered.
 */
#pragma once
#include "data/images/DynamicButton.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "shop/catalogue/ZazUrazLogic.h"

// The store's five tabs, and a row with the pages of the selected tab.
class TopShopTabs final : public TemplateParts {
 public:
  using Tab = Part<DynamicButton>;

  void Init();
  // Compares game objects by identity, and gives no value if the click was on something other than
  // a brand tab.
  std::optional<std::string> FindBrandOfTab(const GameObject* clicked) const;

  // Rows of pages
  Routine SetDeals();
  Routine SetClubs();
  Routine SetBalls();
  Routine SetApparel();
  Routine SetOthers();
  // Uses the deals row, with the recommendations page marked in it.
  Routine SetRecommended();

  void SetCategorySelection(DynamicButton* tab);
  void OpenDepartments();  // enables the tabs while the rest of the store is locked
  // Null is ignored. Any other tab raises onPage, even if it is already marked.
  void SetSubCategorySelection(DynamicButton* tab);
  // Keeps an existing selection, and otherwise picks the featured tab with its specials page.
  void SetInitialButtons();
  void SetRecommendedTab(const ZazUrazLogic::Shelf& shelf);  // marks the shelf's own page
  // Expects codes in the form that TopShopLogic::ApparelBrandCode gives, as they are compared as
  // text. FindFirstBrand depends on the result.
  void ToggleBrandTabs(const std::vector<std::string>& brandCodes);
  DynamicButton* FindFirstBrand() const;  // the first with a visible tab, or null
  void HideSalesTab();

  // True comes only from SetSubCategorySelection; SetDeals and SetApparel raise false.
  Event<void(bool canBeFiltered)> onPage;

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

 private:
  using Department = ZazUrazLogic::ZazUrazDepartment;

  // Without a subHeader the page mark stays as it is.
  Routine TweenHeader(Ref<PlayTween> row, Ref<DynamicButton> subHeader = {});
  DynamicButton* FindTabOfDepartment(Department department) const;
  void UpdateOffersLabel();

  PartList<DynamicButton> brandButtons{this, "brandButtons"};  // in the order of `ZazUrazDeepLink::Brand`
  // Holds the game objects of page buttons, since they are compared with the object of the picked
  // button.
  PartList<GameObject> categoriesThatCanBeFiltered{this, "categoriesThatCanBeFiltered"};
  Part<PlayTween> dealsHeaderTween{this, "dealsHeaderTween"};
  Part<PlayTween> clubsHeaderTween{this, "clubsHeaderTween"};
  Part<PlayTween> ballsHeaderTween{this, "ballsHeaderTween"};
  Part<PlayTween> apparelHeaderTween{this, "apparelHeaderTween"};
  Part<PlayTween> otherHeaderTween{this, "otherHeaderTween"};

  Weak<DynamicButton> selectedHeaderButton, selectedSubHeaderButton;
  // The row requested last, which may not be visible yet while the one before it is leaving.
  Weak<PlayTween> currentHeaderTween;
};
