#pragma once
#include "engine/data/XmlFields.h"

// A node of the store's menu. Nothing in the game uses it yet.
struct MenuItem {
  static constexpr const char* XmlName = "MenuItem";

  std::string name, path;
  std::int32_t depth = 0;
  std::vector<MenuItem> children;
  void Fields(XmlFields& f);
};
