#include "shop/catalogue/ShopOption.h"

#include <cmath>

#include "shop/catalogue/Item.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/catalogue/ZazUrazLogic.h"

// A club goes by the id of its option, and everything else by that of the item with the option's key.
ShopOption ShopOption::Of(const ItemWrapper& wrapper, const ItemGroupItem* option) {
  const auto& item = wrapper.item;
  const bool isSaleOver = item->IsSaleOver();
  if (!option) return {item, item->id, {}, isSaleOver ? item->priceRetail : item->price, item->priceRetail};
  ShopOption chosen{option->item ? option->item : item, item->id, option->itemGroupKey,
                    isSaleOver ? option->priceRetail : option->price, option->priceRetail};
  if (item->itemType == ItemType::Club) {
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
  return toKeep.value_or(PurchaseFlowLogic::IsLoweredByRental(*item) ? priceRetail : price);
}
