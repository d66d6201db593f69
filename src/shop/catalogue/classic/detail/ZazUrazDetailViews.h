/*
 * Declares the detail panels of the shop and the statistic row that the club and ball panels
 * share. The panels derive from ZazUrazDetailViewPanel and override its steps as needed: Init for
 * a new item, SetItemData for its data, and SetSelectedItem for what will be bought. Balls and
 * accessories go through ZazUrazDetailViewOptionsPanel, which owns the choice of an option and
 * takes its kind from their constructors.
 */
#pragma once
#include "engine/ui/controls/ProgressBar.h"
#include "shop/catalogue/classic/detail/ZazUrazDetailViewPanel.h"
#include "shop/catalogue/classic/detail/ZazUrazOptionPicker.h"

struct BallStats;
struct ClubStats;

// A value from 0 to 10, with a bar.
class ZazUrazStatistic final : public TemplateParts {
 public:
  static constexpr float minSliderValue = 0, maxSliderValue = 10;
  // Gives the filled fraction of the bar: 4 becomes 0.4, and 12 becomes 1.2.
  static float SliderValueClamped(float value) { return value / (minSliderValue + maxSliderValue); }  // may exceed 1

  void Show(float value, std::string_view format = "F1");

 private:
  Part<Label> valueLabel{this, "valueLabel"};
  Part<ProgressBar> slider{this, "slider"};
};

class ZazUrazDetailViewClubsPanel final : public ZazUrazDetailViewPanel {
 public:
  void UpdateClubFields(const ClubStats& club);
  // An empty value means that there is no discount, and the normal price label then shows the full
  // price.
  void SetDiscountedPrice(std::optional<std::int32_t> discounted);

 private:
  void SetItemData() override;

  Part<GameObject> normalClubSpecs{this, "normalClubSpecs"};
  Part<Label> avgDist{this, "avgDist"};
  Part<Label> trajectory{this, "trajectory"};
  Part<ZazUrazStatistic> precision{this, "precision"};
  Part<ZazUrazStatistic> forgiveness{this, "forgiveness"};
  Part<ZazUrazStatistic> shotShaping{this, "shotShaping"};
  Part<ZazUrazStatistic> spin{this, "spin"};
  Part<ZazUrazStatistic> meterSpeed{this, "meterSpeed"};
  // Precision, forgiveness and meter speed exist twice, as this group replaces `normalClubSpecs`
  // as a whole.
  Part<GameObject> putterSpecs{this, "putterSpecs"};
  Part<ZazUrazStatistic> meterSpeedPutter{this, "meterSpeedPutter"};
  Part<ZazUrazStatistic> precisionPutter{this, "precisionPutter"};
  Part<ZazUrazStatistic> forgivenessPutter{this, "forgivenessPutter"};
  Part<ZazUrazStatistic> balancePutter{this, "balancePutter"};
  // Holds the full price, and is visible only while there is a discount.
  Part<Label> priceCutOff{this, "priceCutOff"};
};

// Lists the clubs of a set, and their total price if bought separately.
class ZazUrazDetailViewClubSetPanel final : public ZazUrazDetailViewPanel {
 private:
  void SetItemData() override;

  // SetItemData destroys every child of this object before it adds rows, so nothing permanent may
  // be placed in it.
  Part<GameObject> clubsInSet{this, "clubsInSet"};
  Part<GameObject> clubInSetPrefab{this, "clubInSetPrefab"};
  Part<Label> purchasedSeparatelyCost{this, "purchasedSeparatelyCost"};
};

class ZazUrazDetailViewGearPanel final : public ZazUrazDetailViewPanel {
 public:
  void Init() override;
  bool SetSelectedItem() override;

 private:
  // Undoes the hiding in Init, so the purchase section appears once the item has data.
  void SetItemData() override { purchaseInformationParent->SetActive(true); }
  void ShowLimitedApparel();

  Part<GameObject> soldOutSection{this, "soldOutSection"};
  Part<GameObject> apparelOverlaySection{this, "apparelOverlaySection"};
  // Init destroys all children here before a new badge is added, so it must hold nothing else.
  Part<GameObject> rarityLocator{this, "rarityLocator"};
  Part<Label> itemsLeftCount{this, "itemsLeftCount"};
};

// Detail view of an item with several options, such as colours.
class ZazUrazDetailViewOptionsPanel : public ZazUrazDetailViewPanel {
 public:
  void Init() override;
  // False means that there is nothing to buy yet, either for want of an item or because the picker
  // has just been opened.
  bool SetSelectedItem() override;

 protected:
  // Protected, since the kind of option is fixed by the derived class.
  explicit ZazUrazDetailViewOptionsPanel(ZazUrazOptionKind kind) : kind(kind) {}
  void SetItemData() override;
  void Offer(const ItemGroupItem* option) const;  // sets `purchaseItem`; the option may be null

  Part<Button> optionButton{this, "optionButton"};
  Part<Label> optionLabel{this, "optionLabel"};

 private:
  void Created() override;
  void Disabled() override;
  void OpenPicker();
  Routine AskForOption();
  void Choose(std::size_t index);

  // Passed on to the picker, where it decides the header, the sorting and whether the choice can
  // be cancelled.
  const ZazUrazOptionKind kind;
  // A copy of the chosen option. It is empty from Init until a choice is made, and a list with one
  // option fills it at once.
  std::optional<ItemGroupItem> chosen;
  // Set while the player is choosing. Init and Disabled destroy the panel, so it doesn't outlast
  // the item or the view.
  Ref<ZazUrazOptionPicker> picker;
};

class ZazUrazDetailViewBallsPanel final : public ZazUrazDetailViewOptionsPanel {
 public:
  // With `Color` the picker keeps the order of the list and can be cancelled.
  ZazUrazDetailViewBallsPanel() : ZazUrazDetailViewOptionsPanel(ZazUrazOptionKind::Color) {}

  void Init() override;
  void UpdateBallFields(const BallStats& ball);

 private:
  Part<ZazUrazStatistic> distance{this, "distance"};
  Part<ZazUrazStatistic> spin{this, "spin"};
  Part<ZazUrazStatistic> feel{this, "feel"};
  Part<ZazUrazStatistic> durability{this, "durability"};
};

// Level-up boosts have no option picker: the store selects the option for the player's level.
class ZazUrazDetailViewAccessoriesPanel final : public ZazUrazDetailViewOptionsPanel {
 public:
  // With `Duration` the picker sorts by price and can't be cancelled.
  ZazUrazDetailViewAccessoriesPanel() : ZazUrazDetailViewOptionsPanel(ZazUrazOptionKind::Duration) {}

  bool SetSelectedItem() override;

 private:
  void SetItemData() override;
  // A level-up item can't be bought until its `groupItem` is known, because that holds the price.
  // Other items are never locked here. The test reads `itemWrapper`, which must be set by then.
  bool IsBuyingLocked() const override { return IsLevelUpItem() && !groupItem; }
  bool IsLevelUpItem() const;
};
