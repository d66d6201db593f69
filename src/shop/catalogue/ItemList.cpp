/*
 * Holds one page of items with its totals, and lets callers add, replace, find and copy items.
 */
#include "shop/catalogue/ItemList.h"

#include <algorithm>

// The size is read before the move empties the argument, which depends on `items` being declared
// after the totals.
ItemList::ItemList(std::vector<std::shared_ptr<Item>> items)
    : totalItems(std::int32_t(items.size())), totalPages(1), items(std::move(items)) {}

void ItemList::AddElement(std::shared_ptr<Item> item) {
  if (!item) return;
  items.push_back(std::move(item));
  ++totalItems;
}

// Only the first item with the same path is replaced, and the total then stays unchanged.
void ItemList::ReplaceLimitedItem(std::shared_ptr<Item> item) {
  if (!item) return;
  const auto found = std::ranges::find(items, item->pathName, [](const auto& other) { return other->pathName; });
  if (found == items.end()) return AddElement(std::move(item));
  *found = std::move(item);
}

bool ItemList::ContainsItem(const Item* item) const {
  return item && std::ranges::any_of(items, [item](const auto& other) { return other->id == item->id; });
}

ItemList ItemList::Clone() const {
  ItemList copy;
  copy.totalItems = totalItems;
  for (const auto& item : items) copy.items.push_back(item->ShallowCopy());
  return copy;
}

void ItemList::Fields(XmlFields& f) {
  f.Element("TotalItems", totalItems);
  f.Element("TotalPages", totalPages);
  f.List("Items", "Item", items);
}
