#pragma once
#include <algorithm>
#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/object/ProcessWide.h"

// The downloaded definitions of one kind, in file order. If two have the same id, the later one wins. A new download
// replaces all of them, but pointers to the old ones stay valid.
template <class Def>
struct DefRepository {
  using Ptr = std::shared_ptr<const Def>;

  static const std::vector<Ptr>& All() { return *all; }
  static Ptr Find(std::string_view id) {
    for (const Ptr& def : *all) {
      if (def->id == id) return def;
    }
    return nullptr;
  }
  static Ptr Get(std::string_view id) {
    const Ptr found = Find(id);
    if (!found) throw std::out_of_range("there is no definition " + std::string(id));
    return found;
  }
  static void Replace(const std::vector<Def>& defs) {
    all->clear();
    for (const Def& def : defs) {
      const auto same = std::ranges::find(*all, def.id, [](const Ptr& other) { return other->id; });
      (same == all->end() ? all->emplace_back() : *same) = std::make_shared<const Def>(def);
    }
  }

 private:
  static inline ProcessWide<std::vector<Ptr>> all;
};
