/*
 * Holds the content of an offer, its link and the time it has left.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "shop/catalogue/Item.h"

// An offer on the first page of the store.
struct Billboard {
  NESTED_ENUM(LinkType, InAppPurchaseItem, ZazUrazItem, ZazUrazCategory)

  std::string id, name, title, text, imageUrl, linkUrl, linkText;
  LinkType linkType = LinkType::InAppPurchaseItem;
  ItemCategory category = ItemCategory::None;
  std::vector<std::string> brandCodes;
  std::shared_ptr<Item> item;
  std::int64_t secondsRemaining = 0;
  DateTime referenceDate;

  // Nothing here lowers secondsRemaining: 1 is active, while 0, the default, and negative values
  // are not.
  bool Active() const { return secondsRemaining > 0; }

  void Fields(XmlFields& f);
};
