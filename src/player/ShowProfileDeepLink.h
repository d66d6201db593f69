#pragma once
#include "core/deeplinks/DeepLink.h"

struct ShowProfileDeepLink : DeepLink {
  enum class Category { None, Equipment, Apparel, Avatar };
  Category category = Category::None;
};
