#pragma once
#include "engine/ui/controls/ProgressBar.h"
#include "shop/store/checkout/choices/TopShopCheckOutEntry.h"

class TopShopClubLoftEntry;
struct Item;

// A club's style, a wedge's loft, and what a putter's strengths are.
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

// A ball's colour, and how many sleeves of it.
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

// How much of what is used up: passes, boosts, memberships, and the shots of a ball effect.
class TopShopCheckOutPackEntry final : public TopShopCheckOutItemEntry {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopCheckOutPackEntry";

 private:
  void Fill() override;

  Part<GameObject> quantityGrid{this, "quantityGrid"};
  Part<Label> selectionLabel{this, "selectionLabel"};
};

// A piece of apparel on both figures, with its stock and the cards that the player has of it.
class TopShopApparelCheckOutEntry final : public TopShopCheckOutItemEntry {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopApparelCheckOutEntry";

  bool IncrementGearProgress(const Item& item);  // true when that card was the last one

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
