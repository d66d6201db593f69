/*
 * Binds the XML elements of a refillable item to its fields, with the price as a whole number.
 */
#include "net/api/catalogue/GetAvailableInGameRequest.h"

void RefillableItem::Fields(XmlFields& f) {
  f.Element("ItemType", itemType);
  f.Element("ItemSubType", itemSubType);
  f.Element("ParentItemID", parentItemId);
  f.Element("ChildItemID", childItemId);
  f.Element("GroupKey", groupKey);
  f.Element("Name", name);
  f.Element("Price", price);
}
