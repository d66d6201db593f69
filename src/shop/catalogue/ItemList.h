#pragma once
#include "shop/catalogue/Item.h"

// A page of the catalogue.
struct ItemList {
  static constexpr const char* XmlName = "ItemList";

  std::int32_t totalItems = 0, totalPages = 0;
  std::vector<std::shared_ptr<Item>> items;

  ItemList() = default;
  explicit ItemList(std::vector<std::shared_ptr<Item>> items);
  void AddElement(std::shared_ptr<Item> item);
  void ReplaceLimitedItem(std::shared_ptr<Item> item);  // replaces the item with the same path, or adds this one
  bool ContainsItem(const Item* item) const;
  ItemList Clone() const;  // with copies of the items
  void Fields(XmlFields& f);
};
