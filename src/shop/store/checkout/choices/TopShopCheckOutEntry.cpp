/*
 * Picks the checkout entry that suits the type of the selected item and passes the player's
 * choices on to it. TopShopCheckOutEntry owns the choice of entry, while TopShopCheckOutItemEntry
 * holds what the entries share: the shop data, the lock setting and the row of style icons. Init()
 * has to run before selections are forwarded, as it creates the entry that receives them.
 */
#include "shop/store/checkout/choices/TopShopCheckOutEntry.h"

#include <set>

#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/store/TopShopData.h"
#include "shop/store/card/DestroyEntries.h"
#include "shop/store/checkout/choices/CheckOutItemEntries.h"
#include "shop/store/checkout/choices/TopShopClubLoftEntry.h"

void TopShopCheckOutItemEntry::Init(const std::shared_ptr<TopShopData>& data, ItemLocks itemLocks) {
  shopData = data;
  locks = itemLocks;
  // Fill() reads both fields above, so it must come last.
  Fill();
}

void TopShopCheckOutItemEntry::CreateStyles(GameObject* grid) {
  const auto& options = shopData->purchaseItem->itemGroupItems;
  std::set<std::string> wedgeColors;
  for (std::size_t i = 0; i < options.size(); ++i) {
    const Item* item = options[i].item.get();
    // Wedges of one colour differ by loft, so only the first of each colour gets an icon. Three
    // lofts in black and two in red give two icons.
    if (!item || (ItemLogic::IsWedge(item) && !wedgeColors.insert(item->color).second)) continue;
    const auto icon = Instantiate<TopShopSmallIconEntry>(TopShopSmallIconEntry::templateName, grid);
    // Numbered by position among the options, so skipped options leave gaps.
    icon->gameObject->name = "Entry_" + ToText(i + 1);
    icon->Init(*shopData, options[i], locks);
    // The first icon serves as a fallback until one matches the chosen colour. If several match,
    // the last one wins.
    if (!selectedEntry || shopData->IsChosenColor(options[i])) selectedEntry = icon;
  }
  // With no usable option the item itself becomes the only style, so selectedEntry is set on
  // either path.
  if (!selectedEntry) return CreateOnlyStyle(grid);
  selectedEntry->toggle->Set(true, Toggle::Notify::No);
}

void TopShopCheckOutItemEntry::CreateOnlyStyle(GameObject* grid) {
  selectedEntry = Instantiate<TopShopSmallIconEntry>(TopShopSmallIconEntry::templateName, grid);
  selectedEntry->gameObject->name = "Entry_0";
  selectedEntry->Init(*shopData, locks);
  selectedEntry->toggle->Set(true, Toggle::Notify::No);
}

// Each entry type needs its own templateName, which selects the layout to instantiate.
template <class T>
void TopShopCheckOutEntry::CreateItemEntry() {
  checkoutItemEntry = Instantiate<T>(T::templateName, gameObject);
}

void TopShopCheckOutEntry::Init(const std::shared_ptr<TopShopData>& shopData, ItemLocks locks) {
  DestroyEntry(checkoutItemEntry);
  switch (shopData->selectedItem->itemType) {
    case ItemType::Bundle:
    case ItemType::Club: CreateItemEntry<TopShopCheckOutClubEntry>(); break;
    case ItemType::Ball: CreateItemEntry<TopShopCheckOutBallEntry>(); break;
    case ItemType::Snack: CreateItemEntry<TopShopCheckOutPackEntry>(); break;
    case ItemType::Gear: CreateItemEntry<TopShopApparelCheckOutEntry>(); break;
    // Other item types have no choices to offer and get no entry, hence the null checks in the
    // functions below.
    default: return;
  }
  checkoutItemEntry->Init(shopData, locks);
}

void TopShopCheckOutEntry::SelectionChange(const Item& item) {
  if (checkoutItemEntry) checkoutItemEntry->SelectionChange(item);
}
void TopShopCheckOutEntry::LoftChange(const TopShopClubLoftEntry& loft) {
  if (checkoutItemEntry) checkoutItemEntry->LoftChange(loft);
}

// Returns null when there is no entry, so callers have to check before they read a quantity.
TopShopQuantityAmountEntry* TopShopCheckOutEntry::QuantitySelector() const {
  if (!checkoutItemEntry) return nullptr;
  return checkoutItemEntry->quantityAmountEntry;
}
