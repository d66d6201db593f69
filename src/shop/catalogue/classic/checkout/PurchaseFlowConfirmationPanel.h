#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "shop/equipment/inventory/PlayerInventory.h"
#include "ui/BasePanel.h"

class ClickListener;
class EquipmentSpecsPanel;
struct ItemWrapper;

// Shows the club or ball that the player has just got, and offers to put it into the bag.
class PurchaseFlowConfirmationPanel final : public BasePanel {
 public:
  PurchaseFlowConfirmationPanel();

  void Init(const ItemWrapper& bought);
  Ref<ClickListener> CreateClickListener() const;

  PlayerInventory::Entry purchasedItemData;  // null if the item has no definition

 private:
  void Destroyed() override;

  Part<Label> description{this, "sPurchaseDescription"};
  Part<TextureWidget> picture{this, "sPurchaseTexture"};
  Part<EquipmentSpecsPanel> specs{this, "sPurchaseEquipmentSpecsPanel"};
  Part<Button> continueButton{this, "sPurchaseContShoppingButton"};
  Part<Button> equipNowButton{this, "sPurchaseEquipNowButton"};
};
