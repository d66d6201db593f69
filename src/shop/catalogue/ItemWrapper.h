#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/Guid.h"

struct Item;

// One of several ways to buy an item, such as ten at once.
struct ItemGroupItem {
  static constexpr const char* XmlName = "ItemGroupItem";

  std::string itemGroupKey;
  std::int32_t quantity = 0, price = 0, priceRetail = 0, sortOrder = 0;
  Guid itemGuid;
  std::shared_ptr<Item> item;
  void Fields(XmlFields& f);
};

// A part of a set.
struct ItemSetItem {
  std::int32_t quantity = 0;
  std::shared_ptr<Item> item;
  void Fields(XmlFields& f);
};

// A player's review of an item. The text is URL-encoded.
struct Review {
  std::int32_t id = 0;
  Guid itemGuid;
  std::int32_t csUserId = 0;
  std::string csUsername, avatarImageUrl, reviewText;
  bool isApproved = false;
  DateTime createdOn, updatedOn;
  void Fields(XmlFields& f);
};

// An item with all data for its page.
struct ItemWrapper {
  static constexpr const char* XmlName = "ItemWrapper";

  std::shared_ptr<Item> item;
  std::vector<ItemGroupItem> itemGroupItems;
  std::vector<ItemSetItem> itemSetItems;
  std::vector<std::shared_ptr<Item>> relatedItems;
  std::vector<Review> reviews;
  void Fields(XmlFields& f);
};
