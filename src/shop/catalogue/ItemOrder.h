#pragma once
#include "shop/catalogue/ZazUrazLogic.h"

// The orders in which the store lists its items. Every key comes from the item itself, so lists may mix kinds and
// currencies.
namespace ItemOrder {
using Items = std::vector<std::shared_ptr<Item>>;
void Sort(Items& items, ItemSortOrder order);  // `None` leaves them as they are
void Sort(Items& items, QuickItemSortOrder order);
}  // namespace ItemOrder
