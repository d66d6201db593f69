/*
 * Member initializers copy the global store state before the constructor body clears the
 * comparison, and GiveBack writes the copies back.
 */
#include "shop/store/browse/StoreBelow.h"

StoreBelow::StoreBelow() { ZazUrazLogic::ClearComparisonItems(); }

void StoreBelow::GiveBack() const {
  if (!items) return;  // no store was open
  *ZazUrazLogic::itemsList = items;
  *ZazUrazLogic::originalItemsList = itemsAsLoaded;
  *ZazUrazLogic::selectedEntry1 = compared1;
  *ZazUrazLogic::selectedEntry2 = compared2;
  *TopShopLogic::selectedEntries = picked;
}
