/*
 * Gives the pass's price, or 37 while no item is cached.
 */
#include "shop/catalogue/PassItem.h"

#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemWrapper.h"

std::int32_t ZazUrazLogic::GetPassPrice() {
  const auto& pass = *cachedPassItem;
  return pass && pass->item ? pass->item->price : 37;
}
