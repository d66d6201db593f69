#pragma once
#include "shop/catalogue/ItemWrapper.h"

struct Item;

enum class CheckoutAisle { Rent, Gift, Purchase };

// What is ordered: an item, or one of the colours, lofts or packs that it comes in. Every screen that shows a price,
// every check of a balance and every charge ask here.
struct ShopOption {
  std::shared_ptr<Item> item;  // what the player gets
  Guid id;                     // An order names it by this and, where there is one, by the key.
  std::optional<std::string> groupKey;
  std::int32_t price = 0, priceRetail = 0;  // of one in credits, the first with the player's discounts

  std::optional<std::int32_t> salePrice;  // once the sale is over here: the server's may last a moment longer

  // The item itself, without an option.
  static ShopOption Of(const ItemWrapper& wrapper, const ItemGroupItem* option);

  std::int32_t PriceIn(CheckoutAisle aisle) const;       // of one, in the currency of the item
  std::int32_t LeastPriceIn(CheckoutAisle aisle) const;  // that the server may take
};
