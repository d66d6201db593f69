#pragma once
#include "shop/catalogue/ItemWrapper.h"

struct Item;

enum class CheckoutAisle { Rent, Gift, Purchase };

// The subject of a purchase: an item, or one of its colours, lofts or packs. All displayed prices, balance checks and
// charges come from here.
struct ShopOption {
  std::shared_ptr<Item> item;  // what the player gets
  Guid id;                     // identifies the item in an order, together with `groupKey` if set
  std::optional<std::string> groupKey;
  std::int32_t price = 0, priceRetail = 0;  // for one piece in credits; `price` includes discounts

  std::optional<std::int32_t> salePrice;  // set when a sale is over, which may last slightly longer on the server

  // A null `option` means the item itself.
  static ShopOption Of(const ItemWrapper& wrapper, const ItemGroupItem* option);

  std::int32_t PriceIn(CheckoutAisle aisle) const;       // for one piece, in the item's currency
  std::int32_t LeastPriceIn(CheckoutAisle aisle) const;  // lowest price that the server may charge
};
