/*
 * Keeps what the player has selected in the store: the item, the wrapper with its options, and the
 * option chosen. One of the two setters must come first, since most methods read both the item and
 * the wrapper. The Choose methods store an index into the wrapper's options, and the queries
 * derive from it what to show, whether it can be had, and the purchase request. Wedges are special
 * throughout: their options combine a colour with a loft, so choosing and ordering go by colour
 * too.
 */
#include "shop/store/TopShopData.h"

#include "net/api/inventory/PurchaseItemRequest.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/card/ItemTexts.h"

// Options without an item match nothing, not even each other.
static bool HasColorOf(const ItemGroupItem& option, const ItemGroupItem& other) {
  return option.item && other.item && option.item->color == other.item->color;
}

void TopShopData::SetItem(std::shared_ptr<Item> item) {
  selectedItem = std::move(item);
  // A plain item gets a wrapper of its own, so the other methods needn't tell the two cases apart.
  purchaseItem = std::make_shared<ItemWrapper>();
  purchaseItem->item = selectedItem;
  chosenOption.reset();
}

void TopShopData::SetItemWrapper(std::shared_ptr<ItemWrapper> wrapper) {
  // Read before the wrapper is moved from on the next line.
  selectedItem = wrapper->item;
  purchaseItem = std::move(wrapper);
  // The index belongs to the old wrapper's options and would point at an unrelated one in the new.
  chosenOption.reset();
  if (selectedItem->itemType != ItemType::Snack) return;
  // The packs of an accessory have no descriptions of their own.
  for (const ItemGroupItem& pack : purchaseItem->itemGroupItems) {
    if (!pack.item) continue;
    // Written to the pack's item itself, so whatever else holds that item sees the new text as
    // well.
    pack.item->descriptionLong =
        ZazUrazLogic::ItemLongDescription(selectedItem->gameObjectId, selectedItem->descriptionLong);
    pack.item->descriptionShort = selectedItem->descriptionShort;
  }
}

void TopShopData::Choose(const ItemGroupItem& option) {
  const auto& options = purchaseItem->itemGroupItems;
  const auto found = std::ranges::find_if(options, [&](const ItemGroupItem& one) {
    // Both parts must match, since a guid alone may not tell two options apart.
    return one.itemGuid == option.itemGuid && one.itemGroupKey == option.itemGroupKey;
  });
  // An option that isn't in the wrapper leaves the earlier choice as it was.
  if (found != options.end()) chosenOption = std::size_t(found - options.begin());
}

void TopShopData::Choose(const Item& pressed) {
  // Takes the first option with this guid, whatever its group key.
  const auto option = std::ranges::find(purchaseItem->itemGroupItems, pressed.id, &ItemGroupItem::itemGuid);
  if (option != purchaseItem->itemGroupItems.end()) Choose(*option);
}

// Keeps a wedge's loft when the colour changes: from a blue 56, pressing red picks the red 56. If
// red has no 56, or the item is no wedge, the pressed option itself is chosen.
void TopShopData::ChooseColor(const ItemGroupItem& option) {
  const ItemGroupItem* before = FindChosenOption();
  if (ItemLogic::IsWedge(selectedItem.get()) && before && before->item) {
    const std::string loft = ItemTexts::LoftNumber(*before->item);
    for (const ItemGroupItem& wedge : purchaseItem->itemGroupItems) {
      // The colour check comes first because it also proves that wedge.item isn't null.
      if (HasColorOf(wedge, option) && ItemTexts::LoftNumber(*wedge.item) == loft) return Choose(wedge);
    }
  }
  Choose(option);
}

const ItemGroupItem* TopShopData::FindChosenOption() const {
  // With no choice made the first option counts as chosen, and an empty list gives null.
  const std::size_t index = chosenOption.value_or(0);
  return purchaseItem && index < purchaseItem->itemGroupItems.size() ? &purchaseItem->itemGroupItems[index] : nullptr;
}
bool TopShopData::IsChosen(const ItemGroupItem& option) const {
  const ItemGroupItem* chosen = FindChosenOption();
  return chosen && chosen->itemGuid == option.itemGuid && chosen->itemGroupKey == option.itemGroupKey;
}
bool TopShopData::IsChosenColor(const ItemGroupItem& option) const {
  const ItemGroupItem* chosen = FindChosenOption();
  // For a wedge, every loft of the chosen colour marks that colour as chosen.
  return IsChosen(option) || (ItemLogic::IsWedge(selectedItem.get()) && chosen && HasColorOf(*chosen, option));
}

// Empty unless the item is a wedge and its chosen option has an item. Keeps the order of the
// wrapper, on which Chosen() relies for the group key.
std::vector<ItemGroupItem> TopShopData::LoftsOfColor() const {
  std::vector<ItemGroupItem> lofts;
  const ItemGroupItem* chosen = ItemLogic::IsWedge(selectedItem.get()) ? FindChosenOption() : nullptr;
  if (chosen)
    std::ranges::copy_if(purchaseItem->itemGroupItems, std::back_inserter(lofts),
                         [&](const auto& wedge) { return HasColorOf(wedge, *chosen); });
  return lofts;
}

ShopOption TopShopData::Chosen() const {
  const ItemGroupItem* option = FindChosenOption();
  ShopOption chosen = ShopOption::Of(*purchaseItem, option);
  // A wedge is ordered with the group key of its colour: the key of the colour's first loft.
  const auto lofts = LoftsOfColor();
  // If blue has lofts 52, 56 and 60 in that order, choosing 60 still orders with the key of 52.
  if (!lofts.empty()) chosen.groupKey = lofts.front().itemGroupKey;
  return chosen;
}

bool TopShopData::CanGet(CheckoutAisle aisle) const { return TopShopLogic::CanGet(*selectedItem, Chosen(), aisle); }
bool TopShopData::CanGetAny(CheckoutAisle aisle) const {
  const auto& options = purchaseItem->itemGroupItems;
  // The first test also covers an item without options, for which any_of is false.
  return CanGet(aisle) || std::ranges::any_of(options, [&](const ItemGroupItem& option) {
           return TopShopLogic::CanGet(*selectedItem, ShopOption::Of(*purchaseItem, &option), aisle);
         });
}

std::shared_ptr<Item> TopShopData::ShownItem() const {
  // Needs a choice the player has made: the first option that counts by default doesn't replace
  // the accessory itself.
  const bool isChosenPack = chosenOption && selectedItem->itemType == ItemType::Snack;
  return isChosenPack || ItemLogic::IsWedge(selectedItem.get()) ? Chosen().item : selectedItem;
}

// Looser than ShownItem(): any choice made changes the picture, whatever the type of item.
std::shared_ptr<Item> TopShopData::PicturedItem() const { return chosenOption ? Chosen().item : ShownItem(); }

// Uses the id and group key from Chosen(), so the request follows the same defaults and wedge rule
// as the queries above.
Ref<PurchaseItemRequest> TopShopData::ItemToPurchase() const {
  const ShopOption chosen = Chosen();
  const auto request = New<PurchaseItemRequest>(ToText(chosen.id));
  request->groupKey = chosen.groupKey;
  request->quantity = purchaseAmount;
  request->returnRecommendations = showRecommendation;
  return request;
}
