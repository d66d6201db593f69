/*
 * Keeps the loaded definitions in one map by id, and club sets in a second map by name. `Add`
 * fills both, and the searches return shared pointers, null if nothing is found.
 */
#include "shop/equipment/EquipmentDefRepository.h"

#include "engine/object/ProcessWide.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/gear/GearItemDef.h"

namespace EquipmentDefRepository {
static ProcessWide<Defs> equipmentDefs;
// `std::less<>` allows a search by `string_view` without building a string.
static ProcessWide<std::map<std::string, Def<ClubSetDef>, std::less<>>> clubSetDefs;

const Defs& All() { return *equipmentDefs; }
void Add(const Def<EquipmentDef>& def) {
  (*equipmentDefs)[def->id] = def;
  // Option sets derive from `ClubSetDef` and are entered too. Of two sets with the same name, the
  // later one wins. The pointer is moved in the assignment itself, after `Name()` has been read.
  if (auto set = std::dynamic_pointer_cast<const ClubSetDef>(def)) (*clubSetDefs)[set->Name()] = std::move(set);
}
void RemoveIf(const std::function<bool(const EquipmentDef&)>& condition) {
  std::erase_if(*equipmentDefs, [&](const auto& entry) { return condition(*entry.second); });
}

Def<EquipmentDef> Find(std::string_view id) {
  const auto found = equipmentDefs->find(id);
  return found == equipmentDefs->end() ? nullptr : found->second;
}
Def<ClubSetDef> FindClubSet(std::string_view name) {
  const auto found = clubSetDefs->find(name);
  return found == clubSetDefs->end() ? nullptr : found->second;
}

std::string GetEquipmentItemName(std::string_view id) {
  const auto def = Find(id);
  return def ? def->Name() : "";
}
std::string GetGearCodeFromID(std::string_view id) {
  const auto gear = Find<GearItemDef>(id);
  return gear ? gear->gearCode : "";
}
}  // namespace EquipmentDefRepository
