/*
 * Adapts the shop's general item card to the equipment screen. A card starts either through Init,
 * for an item the player has, or through InitAsPurchasable, for a recommendation. The resulting
 * `isPurchasable` flag steers the overridden setters: prices and status banners appear only on
 * recommendations, while the slot mark, wedge angle and ball count are set only for the player's
 * items.
 */
#include "shop/equipment/screen/TopEquipmentItemEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/tiles/TopShopItemStatusEntry.h"
#include "ui/look/ColorLogic.h"

void TopEquipmentItemEntry::Init(const std::shared_ptr<Item>& item, bool isInSlot) {
  // The base class goes first because SetInSlot works on `currentItem`.
  ItemEntry::Init(item);
  SetInSlot(isInSlot);
  SetWedgeAngle(*item);
  SetBallCount(*item);
}

void TopEquipmentItemEntry::InitAsPurchasable(const std::shared_ptr<Item>& item) {
  // Must be set before the base Init, since the overridden setters depend on it.
  isPurchasable = true;
  ItemEntry::Init(item);
}

void TopEquipmentItemEntry::SetInSlot(bool isInSlot) {
  equippedSection->SetActive(isInSlot);
  // The flag is kept in the first inventory entry, so items that aren't owned are left alone.
  if (currentItem->IsOwned()) currentItem->inventory.front().isEquipped = isInSlot;
}

void TopEquipmentItemEntry::SetLevel(const Item& item) {
  level->SetText(ToUpper(StringTable::GetExpandedString("Generic.Abbreviated.Level")) +
                 std::to_string(item.minimumLevel));
  // A minimum level of 0 means no requirement, so the section is hidden.
  levelSection->SetActive(item.minimumLevel > 0);
}

void TopEquipmentItemEntry::SetTimer(const Item& item) {
  // The expiry time comes from the player's own club. If that isn't found, the timer stays hidden
  // even for a rented item.
  const ClubItem* rented = item.IsRented() ? PurchaseFlowLogic::FindPlayersClub(item) : nullptr;
  rentalSection->SetActive(rented);
  if (rented) rentedTimer->InitAndStartTimer(rented->rentalExpiration);
}

void TopEquipmentItemEntry::SetSaleAlert(const Item& item) {
  // A discount that follows a rental isn't announced on the card; the inspector shows it instead.
  const bool isOnSale =
      item.discount && item.discount->activationEvent != Discount::ActivationEvent::PostRentalDiscount;
  if (isOnSale || isPurchasable) {
    saleAlert->InitSaleOnly(item, isPurchasable);
  } else {
    saleAlert->ClearSale();
  }
}

void TopEquipmentItemEntry::SetStatusBanner(const Item& item) {
  if (isPurchasable) ItemEntry::SetStatusBanner(item);
}
void TopEquipmentItemEntry::CreateStatusBanner(const Item& item) {
  if (TopShopLogic::IsSaleItem(item)) StatusBanner()->InitSaleOnly(item);
}

void TopEquipmentItemEntry::SetPrice(const Item& item) {
  priceSection->SetActive(isPurchasable);
  if (isPurchasable) ItemEntry::SetPrice(item);
}

void TopEquipmentItemEntry::SetColorVisuals(const Item& item) {
  if (isPurchasable) return ChangeColor(ColorLogic::TopShopSale);
  if (ItemLogic::IsBall(&item)) return ChangeColor(ColorLogic::TopShopGift);
  ItemEntry::SetColorVisuals(item);
  // Reads what SetTimer has set, so the timer must be handled first.
  if (rentalSection->IsActive()) rentalOrOwned->gameObject->SetActive(false);  // the rental timer already says so
}

void TopEquipmentItemEntry::SetWedgeAngle(const Item& item) {
  // Only a wedge with a known definition shows an angle; the text is the label of that definition.
  const auto def = ItemLogic::IsWedge(item) ? EquipmentDefRepository::Find<ClubDef>(item.gameObjectId) : nullptr;
  wedgeAngle->gameObject->SetActive(bool(def));
  if (def) wedgeAngle->SetText(def->inventoryDisplay.label);
}

void TopEquipmentItemEntry::SetBallCount(const Item& item) {
  const bool isCounted = ItemLogic::IsBall(&item) && item.IsOwned();
  ballCount->gameObject->SetActive(isCounted);
  if (!isCounted) return;
  const std::int32_t quantity = item.inventory.front().quantity;
  // The default ball is recognised by its name or its id, and shows the "NA" text instead of a
  // quantity.
  const bool neverRunsOut = item.name == "Jex_Ball_Default" || item.gameObjectId == "Jex_Ball_Default";
  ballCount->SetText(StringTable::GetExpandedString("Generic.Count:") +
                     (neverRunsOut ? StringTable::GetExpandedString("NA") : ToText(quantity, "N0")));
}
