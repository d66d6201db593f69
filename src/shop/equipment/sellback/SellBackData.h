#pragma once
#include <string>

#include "engine/data/Guid.h"

struct SellableItem;

// A club or a set as the list of sales shows it.
struct SellBackData {
  enum class Category { None, Driver, Wood, Hybrid, Iron, Wedge, Putter };

  static SellBackData Of(const SellableItem& sellable);  // of no category when it is neither

  Category category = Category::None;
  Guid itemId;
  std::string itemName, imageUrl;
  std::int32_t itemPrice = 0;  // in credits
  bool isEquipped = false;
};
