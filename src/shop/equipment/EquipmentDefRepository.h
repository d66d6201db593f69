#pragma once
#include <functional>
#include <map>
#include <memory>

#include "shop/equipment/EquipmentDef.h"

struct ClubSetDef;

// All equipment definitions by id; club sets also by name. A returned definition stays valid after its removal.
namespace EquipmentDefRepository {
template <class T>
using Def = std::shared_ptr<const T>;
using Defs = std::map<std::string, Def<EquipmentDef>, std::less<>>;

const Defs& All();
void Add(const Def<EquipmentDef>& def);  // replaces a definition with the same id
void RemoveIf(const std::function<bool(const EquipmentDef&)>& condition);

Def<EquipmentDef> Find(std::string_view id);
Def<ClubSetDef> FindClubSet(std::string_view name);
// Returns null if the definition isn't a `T`. Club sets are found by name, all others by id.
template <class T>
Def<T> Find(std::string_view idOrName) {
  if constexpr (std::is_same_v<T, ClubSetDef>) {
    return FindClubSet(idOrName);
  } else {
    return std::dynamic_pointer_cast<const T>(Find(idOrName));
  }
}
template <class T>
std::vector<Def<T>> FindAll() {
  std::vector<Def<T>> found;
  for (const auto& [id, def] : All()) {
    if (auto one = std::dynamic_pointer_cast<const T>(def)) found.push_back(std::move(one));
  }
  return found;
}
template <class... Kinds>
void RemoveAll() {
  RemoveIf([](const EquipmentDef& def) { return (dynamic_cast<const Kinds*>(&def) || ...); });
}

std::string GetEquipmentItemName(std::string_view id);
std::string GetGearCodeFromID(std::string_view id);
}  // namespace EquipmentDefRepository
