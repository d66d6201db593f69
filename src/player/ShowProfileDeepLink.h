/*
 * A deep link that names a profile category, None by default.
 */
#pragma once
#include "core/events/DeepLink.h"

struct ShowProfileDeepLink : DeepLink {
  enum class Category { None, Equipment, Apparel, Avatar };
  Category category = Category::None;
};
