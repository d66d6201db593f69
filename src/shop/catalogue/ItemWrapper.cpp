/*
 * Binds the XML of an item's page to its types: the item, the ways to buy it, the parts of a set,
 * related items and reviews. ItemWrapper holds the lists, and the other types describe their
 * entries.
 */
#include "shop/catalogue/ItemWrapper.h"

#include "shop/catalogue/Item.h"

void ItemGroupItem::Fields(XmlFields& f) {
  f.Element("ItemGroupKey", itemGroupKey);
  f.Element("Quantity", quantity);
  f.Element("Price", price);
  f.Element("PriceRetail", priceRetail);
  f.Element("SortOrder", sortOrder);
  f.Element("ItemGUID", itemGuid);
  f.Element("Item", item);
}

void ItemSetItem::Fields(XmlFields& f) {
  f.Element("Quantity", quantity);
  f.Element("Item", item);
}

void Review::Fields(XmlFields& f) {
  f.Element("ID", id);
  f.Element("ItemGUID", itemGuid);
  f.Element("CSUserID", csUserId);
  f.Element("CSUsername", csUsername);
  f.Element("AvatarImageUrl", avatarImageUrl);
  f.Element("ReviewText", reviewText);
  f.Element("IsApproved", isApproved);
  f.Element("CreatedOn", createdOn);
  f.Element("UpdatedOn", updatedOn);
}

void ItemWrapper::Fields(XmlFields& f) {
  f.Element("Item", item);
  f.List("ItemGroupItems", "ItemGroupItem", itemGroupItems);
  f.List("ItemSetItems", "ItemSetItem", itemSetItems);
  // Entries are named "Item" like the main item, but sit one level deeper, inside their own list
  // element.
  f.List("RelatedItems", "Item", relatedItems);
  f.List("Reviews", "Review", reviews);
}
