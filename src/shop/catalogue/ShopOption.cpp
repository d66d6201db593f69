/*
 * Turns an item, or the option chosen from its group, into the one record from which prices are
 * read. `Of` settles the id, the key and the prices once, including the case of a sale that has
 * ended. `PriceIn` then picks the price for the aisle, and `LeastPriceIn` builds on it.
 */
#include "shop/catalogue/ShopOption.h"

#include <cmath>

#include "shop/catalogue/Item.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/catalogue/ZazUrazLogic.h"

// An order names a club by the option's id, and any other item by its own id and the option's key.
ShopOption ShopOption::Of(const ItemWrapper& wrapper, const ItemGroupItem* option) {
  const auto& item = wrapper.item;
  const bool isSaleOver = item->IsSaleOver();
  ShopOption chosen{item, item->id, {}, item->price, item->priceRetail, {}};
  if (option) {
    chosen = {
        option->item ? option->item : item, item->id, option->itemGroupKey, option->price, option->priceRetail, {}};
  }
  // The prices move up by one: with a price of 80 and a retail price of 100, `price` becomes 100
  // and `salePrice` keeps the 80.
  if (isSaleOver) chosen.salePrice = std::exchange(chosen.price, chosen.priceRetail);
  if (option && item->itemType == ItemType::Club) {
    chosen.id = option->itemGuid;
    chosen.groupKey.reset();
  }
  return chosen;
}

std::int32_t ShopOption::PriceIn(CheckoutAisle aisle) const {
  if (item->IsCoinItem()) return item->coins;
  if (aisle == CheckoutAisle::Rent) {
    return std::int32_t(std::ceil(ZazUrazLogic::CalculateRentalPrice(float(priceRetail), ItemRentalDuration::Day1)));
  }
  const auto toKeep = aisle == CheckoutAisle::Purchase ? PurchaseFlowLogic::FindPriceToKeep(*item) : std::nullopt;
  // A gift never gets the price to keep, and a price lowered by a rental falls back to retail.
  return toKeep.value_or(PurchaseFlowLogic::IsLoweredByRental(*item) ? priceRetail : price);
}

std::int32_t ShopOption::LeastPriceIn(CheckoutAisle aisle) const {
  const std::int32_t usual = PriceIn(aisle);
  // `salePrice` is in credits, so it can't be compared with a price in coins.
  return item->IsCoinItem() ? usual : std::min(usual, salePrice.value_or(usual));
}
