/*
 * Shows one selected item at a time. ChangeItem takes the selected card and the item in the slot,
 * sets colours, name and image, and lets SetButtons pick the one group of buttons that fits.
 * SetDetails then fills in the statistics. The panel is reused from item to item, so whatever
 * doesn't suit the new item has to be hidden, cleared or replaced.
 */
#include "shop/equipment/screen/TopEquipmentInspectorPanel.h"

#include "core/terms/ItemCategory.h"
#include "data/images/ImageLoader.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/EquipmentLogic.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/store/card/BallAttributesEntry.h"
#include "shop/store/card/ClubAttributesEntry.h"
#include "ui/ClickListener.h"
#include "ui/look/ColorLogic.h"

PANEL(CreateTopEquipmentInspectorPanel, TopEquipmentInspectorPanel, "TopEquipment/TopEquipmentInspectorPanel",
      BaseWidth)

void TopEquipmentInspectorPanel::ChangeItem(TopEquipmentItemEntry& entry, const Item* inSlot) {
  itemEntry = &entry;
  const Item& item = *entry.currentItem;
  const Color ownedColor = item.IsRented() ? ColorLogic::TopShopRent : ColorLogic::TopShopGift;
  stateColor->ChangeColor(entry.IsPurchasable() ? ColorLogic::TopShopSale : ownedColor);
  itemName->SetText(item.name);
  ImageLoader::Load(this, EquipmentLogic::EquipmentImageUrl(item), itemTexture);
  // Items are compared by id, and a null `inSlot` counts as not equipped.
  SetButtons(item, entry.IsPurchasable(), inSlot && inSlot->id == item.id);
  if (entry.IsPurchasable()) {
    saleAlert->Init(item);
  } else if (!saleAlert->SetRentalDiscount(item)) {
    saleAlert->ClearSale();
  }
  SetDetails(entry.currentItem);
}

// Rentals can be bought for good, and balls can be bought again while the store has them.
void TopEquipmentInspectorPanel::SetButtons(const Item& item, bool isPurchasable, bool isInSlot) {
  // The conditions exclude each other, so just one of the five parts is shown. A rented club that
  // isn't in the slot gives offersBoth and not isInSlot, so rentalButtons appears; an owned club
  // in the slot gets equippedBanner.
  const bool isBall = ItemLogic::IsBall(&item);
  const bool offersBoth = !isPurchasable && (isBall || item.IsRented());
  const bool offersEquipOnly = !isPurchasable && !offersBoth;
  purchaseRecommendedButton->gameObject->SetActive(isPurchasable);
  equippedAndPurchase->SetActive(offersBoth && isInSlot);
  rentalButtons->SetActive(offersBoth && !isInSlot);
  equippedBanner->SetActive(offersEquipOnly && isInSlot);
  equipButton->gameObject->SetActive(offersEquipOnly && !isInSlot);
  for (Button* buy : {&*purchaseRentedButton, &*equippedPurchaseButton}) buy->SetEnabled(!isBall || item.isGroupResale);
}

void TopEquipmentInspectorPanel::SetDetails(const std::shared_ptr<Item>& item) {
  // An entry of the right type is kept and only updated. Otherwise the old one must go first, or
  // both would sit under the locator.
  if (detailEntry && detailEntry->loadedItem->itemType == item->itemType) return detailEntry->UpdateItem(item);
  if (detailEntry) detailEntry->gameObject->DestroyNow();
  if (item->itemType == ItemType::Club) {
    detailEntry = Instantiate<ClubAttributesEntry>(ClubAttributesEntry::templateName, attributesLocator);
  } else {
    detailEntry = Instantiate<BallAttributesEntry>(BallAttributesEntry::templateName, attributesLocator);
  }
  detailEntry->Init(item, "DynamicEntries/TopEquipment/TopEquipmentItemInfoOverlayEntry");
}

Ref<ClickListener> TopEquipmentInspectorPanel::CreateClickListener() const {
  return ListenTo(equipButton, equipRentedButton, purchaseRentedButton, purchaseRecommendedButton,
                  equippedPurchaseButton);
}

// Valid only for the buttons of CreateClickListener, because anything but the two equip buttons
// counts as a purchase.
bool TopEquipmentInspectorPanel::IsPurchaseButton(const GameObject* clicked) const {
  return clicked != equipButton->gameObject && clicked != equipRentedButton->gameObject;
}

// ChangeItem registers the panel with the image loader, so it's removed here.
void TopEquipmentInspectorPanel::Destroyed() { ImageLoader::Remove(this); }
