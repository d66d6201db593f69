#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "ui/BasePanel.h"

class ClickListener;
struct ItemWrapper;
struct Player;

// A page that offers an item, with its price and the player's balance before and after the purchase.
class PurchaseFlowBasePanel : public BasePanel {
 public:
  using FlowPage = PurchaseFlowLogic::FlowPage;

  virtual void Init(std::shared_ptr<const ItemWrapper> offered, FlowPage onPage);
  Ref<ClickListener> CreateClickListener() const;

  // The number of items to buy, or nullopt while the player's input is invalid.
  virtual std::optional<std::int32_t> Quantity() const { return 1; }
  std::int32_t Total() const { return Quantity().value_or(0) * price; }

  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> purchaseButton{this, "purchaseButton"};

 protected:
  virtual void UpdateBalance();

  Part<Label> costLabel{this, "costLabel"};
  std::shared_ptr<const ItemWrapper> purchaseItem;
  FlowPage page = FlowPage::Purchase;
  std::int32_t price = 0;  // per item, after discounts

 private:
  void Destroyed() override;
  void ShowItem();
  void ShowCost();
  void UpdatePlayer(Player& /*player*/) { UpdateBalance(); }

  Part<Label> titleLabel{this, "titleLabel"};
  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> creditsLabel{this, "creditsLabel"};
  Part<Label> remainingBalanceLabel{this, "remainingBalanceLabel"};
  Part<TextureWidget> brandTexture{this, "brandTexture"};
  Part<TextureWidget> itemTexture{this, "itemTexture"};
  PartList<GameObject> creditIcons{this, "creditIcons"};
  PartList<GameObject> coinIcons{this, "coinIcons"};
};

// Balls are sold by the pack. The player types the number of packs.
class PurchaseFlowBallsPanel final : public PurchaseFlowBasePanel {
 public:
  void Init(std::shared_ptr<const ItemWrapper> offered, FlowPage onPage) override;
  std::optional<std::int32_t> Quantity() const override;

 private:
  void UpdateBalance() override;

  Part<TextInput> packsInput{this, "packsInput"};
  Part<Label> totalCostLabel{this, "totalCostLabel"};
};

// A club that the player has rented shows its lower price beside the regular one.
class PurchaseFlowClubsAccessoriesPanel final : public PurchaseFlowBasePanel {
 public:
  void Init(std::shared_ptr<const ItemWrapper> offered, FlowPage onPage) override;

 private:
  Part<Label> discountedPrice{this, "discountedPrice"};
};

class PurchaseFlowRentalPanel final : public PurchaseFlowBasePanel {
 public:
  void Init(std::shared_ptr<const ItemWrapper> offered, FlowPage onPage) override;

 private:
  Part<Label> rentalPeriodLabel{this, "rentalPeriodLabel"};
};

class PurchaseFlowGiftingPanel final : public PurchaseFlowBasePanel {
 public:
  const std::string& Recipient() const { return playerNameInput->Value(); }
  const std::string& Message() const { return personalMessageInput->Value(); }

 private:
  Part<TextInput> playerNameInput{this, "playerNameInput"};
  Part<TextInput> personalMessageInput{this, "personalMessageInput"};
};
