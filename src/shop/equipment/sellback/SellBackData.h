#pragma once
#include <string>

#include "engine/data/Guid.h"

struct SellableItem;

// A club or set in the list of items to sell.
struct SellBackData {
  enum class Category { None, Driver, Wood, Hybrid, Iron, Wedge, Putter };

  static SellBackData Of(const SellableItem& sellable);  // `category` is None unless it is a club or set

  Category category = Category::None;
  Guid itemId;
  std::string itemName, imageUrl;
  std::int32_t itemPrice = 0;  // in credits
  bool isEquipped = false;
};
