#pragma once
#include "shop/store/TopShopLogic.h"

// All screens of a store look up its list, and what is compared, in one place. News may open another store over it:
// this keeps what belongs to the one below.
class StoreBelow {
 public:
  StoreBelow();
  void GiveBack() const;  // once the other has gone

 private:
  std::shared_ptr<ItemList> items = *ZazUrazLogic::itemsList, itemsAsLoaded = *ZazUrazLogic::originalItemsList;
  std::shared_ptr<Item> compared1 = *ZazUrazLogic::selectedEntry1, compared2 = *ZazUrazLogic::selectedEntry2;
  std::vector<Weak<TopShopParentEntry>> picked = *TopShopLogic::selectedEntries;
};
