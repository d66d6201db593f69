#pragma once
#include "engine/ui/controls/ProgressBar.h"
#include "shop/store/checkout/choices/TopShopCheckOutEntry.h"

class TopShopClubLoftEntry;
struct Item;

// A club's style, a wedge's loft, and a putter's strengths.
class TopShopCheckOutClubEntry final : public TopShopCheckOutItemEntry {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopCheckOutClubEntry";

  void SelectionChange(const Item& item) override;
  void LoftChange(const TopShopClubLoftEntry& loft) override;

 private:
  void Fill() override;
  void ShowPutterSelection(const Item& item);
  void CreateLofts();

  Part<GameObject> styleGrid{this, "styleGrid"};
  Part<GameObject> loftSection{this, "loftSection"};
  Part<GameObject> loftGrid{this, "loftGrid"};
  Part<GameObject> putterSection{this, "putterSection"};
  Part<Label> selectionLabel{this, "selectionLabel"};
  Part<Label> putterSelectionLabel{this, "putterSelectionLabel"};
  Part<Label> loftSelectionLabel{this, "loftSelectionLabel"};
  Part<Label> infoLabel{this, "infoLabel"};
  Part<Label> unlockLabel{this, "unlockLabel"};
  std::vector<Ref<TopShopClubLoftEntry>> allLofts;
};

// The colour of the balls, and the number of sleeves.
class TopShopCheckOutBallEntry final : public TopShopCheckOutItemEntry {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopCheckOutBallEntry";

  void SelectionChange(const Item& item) override;

 private:
  void Fill() override;
  void CountBalls(std::int32_t sleeves);

  Part<GameObject> styleGrid{this, "styleGrid"};
  Part<Label> selectionLabel{this, "selectionLabel"};
  Part<Label> ballsLabel{this, "ballsLabel"};
};

// The quantity or duration of consumables: passes, boosts, memberships and ball effects.
class TopShopCheckOutPackEntry final : public TopShopCheckOutItemEntry {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopCheckOutPackEntry";

 private:
  void Fill() override;

  Part<GameObject> quantityGrid{this, "quantityGrid"};
  Part<Label> selectionLabel{this, "selectionLabel"};
};

// A piece of apparel on the male and the female figure, with its stock and the player's number of cards.
class TopShopApparelCheckOutEntry final : public TopShopCheckOutItemEntry {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopApparelCheckOutEntry";

  bool IncrementGearProgress(const Item& item);  // true if no more cards are needed

 private:
  void Fill() override;
  void ShowGearProgress(std::int32_t cards, std::optional<std::int32_t> cardsNeeded);

  Part<GameObject> styleGrid{this, "styleGrid"};
  Part<GameObject> limitedSection{this, "limitedSection"};
  Part<Label> genderLabel{this, "genderLabel"};
  Part<Label> countLabel{this, "countLabel"};
  Part<Label> progressLabel{this, "progressLabel"};
  Part<Label> purchaseFeedbackLabel{this, "purchaseFeedbackLabel"};
  PartList<ProgressBar> progressBars{this, "progressBars"};  // the bar, and those that glow over it
  Part<Sprite> progressFill{this, "progressFill"};
};
