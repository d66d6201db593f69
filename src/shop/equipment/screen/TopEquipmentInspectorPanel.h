/*
 * Declares the panel that presents the selected card's item and offers to equip or buy it.
 * ChangeItem must come first, since InspectedEntry is null until then. The listener reports clicks
 * on five buttons, and IsPurchaseButton sorts them into buying and equipping.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "shop/equipment/ItemStateColor.h"
#include "shop/equipment/screen/TopEquipmentItemEntry.h"
#include "shop/equipment/screen/TopEquipmentPanel.h"

class ClickListener;
class ItemAttributesEntry;

// The selected item in large, with its statistics and the buttons that equip and buy it.
class TopEquipmentInspectorPanel final : public TopEquipmentPanel {
 public:
  void ChangeItem(TopEquipmentItemEntry& entry, const Item* inSlot);
  TopEquipmentItemEntry* InspectedEntry() const { return itemEntry; }

  Ref<ClickListener> CreateClickListener() const;
  bool IsPurchaseButton(const GameObject* clicked) const;  // the others equip

 private:
  void Destroyed() override;
  void SetButtons(const Item& item, bool isPurchasable, bool isInSlot);
  void SetDetails(const std::shared_ptr<Item>& item);

  Part<ItemStateColor> stateColor{this, "stateColor"};
  Part<Label> itemName{this, "itemName"};
  Part<TextureWidget> itemTexture{this, "itemTexture"};
  Part<SaleAlert> saleAlert{this, "saleAlert"};
  Part<GameObject> attributesLocator{this, "attributesLocator"};
  // SetButtons shows either one of these groups or one of the two single buttons, equipButton and
  // purchaseRecommendedButton.
  Part<GameObject> equippedBanner{this, "equippedBanner"}, rentalButtons{this, "rentalButtons"};
  Part<GameObject> equippedAndPurchase{this, "equippedAndPurchase"};
  Part<Button> equipButton{this, "equipButton"}, equipRentedButton{this, "equipRentedButton"};
  Part<Button> purchaseRentedButton{this, "purchaseRentedButton"};
  Part<Button> purchaseRecommendedButton{this, "purchaseRecommendedButton"};
  Part<Button> equippedPurchaseButton{this, "equippedPurchaseButton"};

  // Weak because the inventory panel owns the cards and destroys them when the category changes.
  Weak<TopEquipmentItemEntry> itemEntry;
  // Null until the first item, then a club or a ball entry, matching the type of the item shown.
  Ref<ItemAttributesEntry> detailEntry;
};

Ref<TopEquipmentInspectorPanel> CreateTopEquipmentInspectorPanel();
