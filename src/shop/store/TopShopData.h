#pragma once
#include "engine/object/Object.h"
#include "shop/catalogue/ShopOption.h"
#include "shop/store/TopShopFilterData.h"

class PurchaseItemRequest;

// The current page and the selected item of one visit to the store, shared by the grid, the card, the checkout and the
// receipt.
struct TopShopData {
  TopShopFilterData filterData;               // the page on show
  std::shared_ptr<Item> selectedItem;         // the item on the card, as it was listed or loaded
  std::shared_ptr<ItemWrapper> purchaseItem;  // the same with its options, once it was loaded
  std::optional<std::size_t> chosenOption;    // index into the options; 0 if not set
  std::int32_t purchaseAmount = 1;
  std::shared_ptr<Item> recommendedItem;  // the item that the store opens next
  bool showComparison = false;            // compare with the player's equipment
  bool showRecommendation = true, allowToGoToEquipment = true;

  void SetItem(std::shared_ptr<Item> item);  // forgets the choice
  void SetItemWrapper(std::shared_ptr<ItemWrapper> wrapper);
  void Choose(const ItemGroupItem& option);
  void Choose(const Item& pressed);               // ignored unless `pressed` is an option
  void ChooseColor(const ItemGroupItem& option);  // A wedge keeps its loft.
  void SetRecommendedItemAsItem() { SetItem(std::exchange(recommendedItem, nullptr)); }

  // The option to buy, rent or give. Use this for every order, price and equip request.
  ShopOption Chosen() const;
  // Whether the player may buy, rent or give away the chosen option, or any option at all.
  bool CanGet(CheckoutAisle aisle) const;
  bool CanGetAny(CheckoutAisle aisle) const;
  // The item whose name and pictures are shown. A wedge's lofts and an accessory's packs are separate items; colours
  // belong to the listed item.
  std::shared_ptr<Item> ShownItem() const;
  std::shared_ptr<Item> PicturedItem() const;  // shows the chosen colour, too
  bool IsChosen(const ItemGroupItem& option) const;
  bool IsChosenColor(const ItemGroupItem& option) const;  // for a wedge, the loft is ignored
  std::vector<ItemGroupItem> LoftsOfColor() const;        // a wedge's lofts in the chosen colour

  Ref<PurchaseItemRequest> ItemToPurchase() const;

 private:
  const ItemGroupItem* FindChosenOption() const;
};
