/*
 * Fills in the receipt panel for a purchase, a rental or a gift. Purchases and rentals go through
 * InitItemInfo(), which sets the picture, the texts and the button for editing equipment; a rental
 * then adds its colour and its end. A gift bypasses that path and fills a section of its own. All
 * three paths use NamePack() to decide which item gives the name, and that call also sets the pack
 * labels.
 */
#include "shop/store/checkout/TopShopReceiptEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "net/api/inventory/GiftItemRequest.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/card/ItemTexts.h"
#include "ui/look/ColorLogic.h"

void TopShopReceiptEntry::Init(const std::shared_ptr<TopShopData>& shopData) {
  InitItemInfo(*shopData, "TopShop.YouBought");
}

void TopShopReceiptEntry::InitRentReceipt(const std::shared_ptr<TopShopData>& shopData, ItemRentalDuration duration) {
  InitItemInfo(*shopData, "TopShop.YouRented");
  // Only rentals and gifts recolour the receipt; a purchase keeps the colours of the template.
  ChangeColor(ColorLogic::TopShopRent);
  rentalExpiration->SetText(StringTable::GetExpandedString("TopShop.RentalExpiration") +
                            TopShopLogic::RentalExpiration(duration));
  rentalExpiration->gameObject->SetActive(true);
}

// Since InitItemInfo() is not called here, this function fills the core entry and hides the
// equipment button itself.
void TopShopReceiptEntry::InitGiftReceipt(const std::shared_ptr<TopShopData>& shopData, const GiftItemRequest& gift) {
  coreEntry->InitWithoutVariations(shopData->Chosen().item);
  ChangeColor(ColorLogic::TopShopGift);
  purchaseSection->SetActive(false);
  editEquipmentButton->gameObject->SetActive(false);
  giftSection->SetActive(true);
  recipientName->SetText(gift.recipient);
  receiptItem->SetText(ItemTexts::Name(*NamePack(*shopData)));
  personalMessage->SetText(gift.message.value_or(""));
}

// Packs of different sizes share a name: "Club pass", "5 Passes".
std::shared_ptr<Item> TopShopReceiptEntry::NamePack(const TopShopData& shopData) {
  const ShopOption chosen = shopData.Chosen();
  // A snack counts as a pack only if there is more than one option to tell apart. With a single
  // option the labels are emptied and hidden, and groupKey is not read.
  const bool isPack =
      shopData.selectedItem->itemType == ItemType::Snack && shopData.purchaseItem->itemGroupItems.size() > 1;
  for (Label* label : packLabels) {
    label->SetText(isPack ? ItemTexts::Option(*chosen.groupKey) : "");
    label->gameObject->SetActive(isPack);
  }
  return isPack ? chosen.item : shopData.ShownItem();
}

void TopShopReceiptEntry::InitItemInfo(const TopShopData& shopData, const char* headerKey) {
  // The item that is named and the item that is pictured can differ, so the texts below use one
  // and the picture and button use the other.
  const auto item = NamePack(shopData), shown = shopData.PicturedItem();
  coreEntry->InitWithoutVariations(shown);
  // Must be set before the next line, because ShowEquipNowButton() reads it.
  canEditEquipment = shopData.allowToGoToEquipment;
  editEquipmentButton->gameObject->SetActive(ShowEquipNowButton(*shown));

  // The purchase amount of balls counts sleeves, so it is multiplied to give single balls. Other
  // items use headerKey instead.
  const std::string balls = ToText(shopData.purchaseAmount * ItemLogic::BallsInASleeve, "N0");
  action->SetText((ItemLogic::IsBall(&*item) ? StringTable::GetFormattedString("Checkout.YouBoughtBalls", balls)
                                             : StringTable::GetExpandedString(headerKey)) +
                  ":");
  itemName->SetText(ItemTexts::Name(*item));
  level->SetText(ItemTexts::Level(*item) + "+");
  level->gameObject->SetActive(item->minimumLevel > 0);
  effectNote->SetActive(ZazUrazLogic::IsSnack(shown.get(), SnackType::ZuzuBallEffects));
}

bool TopShopReceiptEntry::ShowEquipNowButton(const Item& item) const {
  const ItemType type = item.itemType;
  return canEditEquipment && (type == ItemType::Club || type == ItemType::Ball || type == ItemType::Bundle);
}

// Swaps the button for the notice, so the item can't be equipped a second time from this receipt.
void TopShopReceiptEntry::SetButtonToEquipped(const std::string& replaced) {
  equippedText->SetText(replaced.empty() ? StringTable::GetExpandedString("Checkout.Equipped")
                                         : StringTable::GetFormattedString("Checkout.EquippedInPlaceOf", replaced));
  equippedNotice->SetActive(true);
  editEquipmentButton->gameObject->SetActive(false);
}

void TopShopReceiptEntry::ChangeColor(const Color& color) {
  for (DynamicColorTween* tween : allColorTweens) {
    tween->SetTweenGroup(colorTweenGroup);
    tween->ChangeColor(color);
  }
}
