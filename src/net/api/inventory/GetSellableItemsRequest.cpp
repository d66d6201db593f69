#include "net/api/inventory/GetSellableItemsRequest.h"

#include "net/transport/FormFields.h"

void GetSellableItemsRequest::AddQuery(UriQueryBuilder& query) const {
  query.Add("notEquipped", onlyUnequipped ? "True" : "False");
}

void SellableItem::Fields(XmlFields& f) {
  f.Element("Item", item);
  f.Element("IsEquipped", isEquipped);
  f.Element("SellPrice", sellPrice);
}

void SellableItemList::Fields(XmlFields& f) {
  f.Element("TotalItems", totalItems);
  f.List("Items", "SellableItem", items);
}
