#pragma once
#include "engine/object/Object.h"
#include "shop/catalogue/ShopOption.h"
#include "shop/store/TopShopFilterData.h"

class PurchaseItemRequest;

// What the player is looking at during one visit to the store, and what of it they would buy. The grid, the card, the
// checkout and the receipt share it.
struct TopShopData {
  TopShopFilterData filterData;               // the page on show
  std::shared_ptr<Item> selectedItem;         // the item on the card, as it was listed or loaded
  std::shared_ptr<ItemWrapper> purchaseItem;  // the same with its options, once it was loaded
  std::optional<std::size_t> chosenOption;    // one of them; without a choice the first is meant
  std::int32_t purchaseAmount = 1;
  std::shared_ptr<Item> recommendedItem;  // that the store is to open next
  bool showComparison = false;            // with what the player has equipped
  bool showRecommendation = true, allowToGoToEquipment = true;

  void SetItem(std::shared_ptr<Item> item);  // forgets the choice
  void SetItemWrapper(std::shared_ptr<ItemWrapper> wrapper);
  void Choose(const ItemGroupItem& option);
  void Choose(const Item& pressed);               // of the options, if it is one
  void ChooseColor(const ItemGroupItem& option);  // A wedge keeps its loft.
  void SetRecommendedItemAsItem() { SetItem(std::exchange(recommendedItem, nullptr)); }

  // What is bought, rented or given. Whoever sends an order, shows a price or equips the item asks here.
  ShopOption Chosen() const;
  // Whether the player may buy it, rent it or give it away; and whether they may any option at all.
  bool CanGet(CheckoutAisle aisle) const;
  bool CanGetAny(CheckoutAisle aisle) const;
  // What names and pictures show: a wedge's lofts and an accessory's packs are items of their own, whereas colours
  // belong to the listed item.
  std::shared_ptr<Item> ShownItem() const;
  std::shared_ptr<Item> PicturedItem() const;  // shows the chosen colour, too
  bool IsChosen(const ItemGroupItem& option) const;
  bool IsChosenColor(const ItemGroupItem& option) const;  // of a wedge, in whatever loft
  std::vector<ItemGroupItem> LoftsOfColor() const;        // of a wedge, in the chosen colour

  Ref<PurchaseItemRequest> ItemToPurchase() const;

 private:
  const ItemGroupItem* FindChosenOption() const;
};
