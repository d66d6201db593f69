#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "shop/equipment/rentals/RentalRules.h"
#include "ui/widgets/TimerLabel.h"

class ClickListener;

// The regular price, and beside it the discounted price of a rented club.
class RentalPrice final : public TemplateParts {
 public:
  void Show(const RentalRules::Totals& totals);

 private:
  Part<Label> priceLabel{this, "priceLabel"}, discountLabel{this, "discountLabel"};
};

// A rented club or set in the notice, with its action buttons.
class RentalNoticeEntry final : public TemplateParts {
 public:
  enum class Count { None, Single, Multiple };
  enum class ItemAction { Buy, BuyEquip, Remove, Equip };

  void InitRentalEntry(const ClubItem& club, RentalRules::Mode mode, Count count, bool isForCoins);
  Ref<ClickListener> GetClickListener() const;
  std::optional<ItemAction> ActionOf(const GameObject* clicked) const;

  void SetEquipped();
  void SetPurchased();
  void SetRemoved();
  void OnTimerComplete();  // called by the entry's own timer or the notice's

  ClubItem itemReference;
  Event<void()> onTimeOver;  // the price may have changed

 private:
  void Destroyed() override;
  void LoadPictures();
  void StartTimer(bool isShown);
  void ShowOnlyGroup(const GameObject* group);
  void ShowBuyButtons(bool show);

  Part<TextureWidget> iconTexture{this, "iconTexture"};
  Part<TextureWidget> brandTexture{this, "brandTexture"}, modelTexture{this, "modelTexture"};
  Part<Label> nameLabel{this, "nameLabel"};
  Part<RentalPrice> price{this, "price"};
  Part<GameObject> timerLabelParent{this, "timerLabelParent"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};
  Part<GameObject> groupBuyRemoveOne{this, "groupBuyRemoveOne"}, groupBuyEquipOne{this, "groupBuyEquipOne"};
  Part<GameObject> groupBuyNowOne{this, "groupBuyNowOne"}, doneMark{this, "doneMark"};
  Part<Button> removeButton{this, "removeButton"}, buyNowGroupOneButton{this, "buyNowGroupOneButton"};
  Part<Button> equipButton{this, "equipButton"}, buyEquipButton{this, "buyEquipButton"};
  Part<Button> buyNowButton{this, "buyNowButton"};

  DateTime expiredTime;  // end of the rental, then of the discount
  bool isCoinItem = false;
  bool isDone = false;  // true: ignores the timer
};
