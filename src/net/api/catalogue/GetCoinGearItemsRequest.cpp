/*
 * Binds an item and its two upgrades to XML, and extracts the main items as a list.
 */
#include "net/api/catalogue/GetCoinGearItemsRequest.h"

void CoinGearItem::Fields(XmlFields& f) {
  f.Element("Item", item);
  f.Element("UpgradeItem1", upgradeItem1);
  f.Element("UpgradeItem2", upgradeItem2);
}

ItemList GetCoinGearItemsRequest::GetItemList() const {
  ItemList list;
  // Without a response the list is simply empty.
  if (!response) return list;
  for (const CoinGearItem& gear : *response) list.AddElement(gear.item);
  return list;
}
