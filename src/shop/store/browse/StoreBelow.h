#pragma once
#include "shop/store/TopShopLogic.h"

// Saves the item list and the comparison of an open store, which are global, while a system message opens another store
// on top.
class StoreBelow {
 public:
  StoreBelow();
  void GiveBack() const;  // call after the upper store has closed

 private:
  std::shared_ptr<ItemList> items = *ZazUrazLogic::itemsList, itemsAsLoaded = *ZazUrazLogic::originalItemsList;
  std::shared_ptr<Item> compared1 = *ZazUrazLogic::selectedEntry1, compared2 = *ZazUrazLogic::selectedEntry2;
  std::vector<Weak<TopShopParentEntry>> picked = *TopShopLogic::selectedEntries;
};
