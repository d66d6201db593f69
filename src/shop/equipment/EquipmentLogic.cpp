/*
 * Translates between the ways to name a place in the bag: class texts from definitions,
 * `OptionType` and `EquipmentSlot`. A class text usually becomes an `OptionType` first and then a
 * slot. Store items carry their own club type text, which is compared in lower case. The other
 * functions group types, list the equipped items and make labels.
 */
#include "shop/equipment/EquipmentLogic.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "shop/catalogue/Item.h"
#include "shop/gear/GearLogic.h"

namespace EquipmentLogic {
std::optional<OptionType> FindOptionType(std::string_view clubClass) {
  using enum EquipmentOption::OptionType;
  // Several classes share a type: "PW" belongs to the iron set and "AW" to the lob wedge. The
  // comparison is exact, so "driver" isn't found.
  static constexpr std::pair<std::string_view, OptionType> classes[] = {
      {"Driver", Driver}, {"Wood", Wood},   {"Hybrid", Hybrid}, {"Iron", IronSet}, {"PW", IronSet},
      {"AW", LobWedge},   {"LW", LobWedge}, {"SW", SandWedge},  {"P", Putter}};
  for (const auto& [name, type] : classes) {
    if (name == clubClass) return type;
  }
  return std::nullopt;
}

// The class "PW" gives `IronSet`, so a result of `OptionType::PW` means that the class is unknown.
// `OptionTypeToSlotKey` then puts it with the irons.
OptionType ClubClassToOptionType(std::string_view clubClass) {
  return FindOptionType(clubClass).value_or(OptionType::PW);
}

EquipmentSlot OptionTypeToSlotKey(OptionType type) {
  switch (type) {
    case OptionType::Driver: return EquipmentSlot::Driver;
    case OptionType::Wood: return EquipmentSlot::Wood;
    case OptionType::Hybrid: return EquipmentSlot::Hybrid;
    case OptionType::Iron:
    case OptionType::IronSet:
    case OptionType::PW: return EquipmentSlot::Irons;
    case OptionType::LobWedge: return EquipmentSlot::LobWedge;
    case OptionType::SandWedge: return EquipmentSlot::SandWedge;
    case OptionType::Putter: return EquipmentSlot::Putter;
    case OptionType::Ball: return EquipmentSlot::Balls;
    // Types without a place in the bag, `Invalid` among them, end here.
    default: return EquipmentSlot::None;
  }
}

// The partners are mutual: applying the function twice to one of these four slots gives the same
// slot again. The other slots have no partner.
EquipmentSlot AdditionalSlotKey(EquipmentSlot key) {
  switch (key) {
    case EquipmentSlot::LobWedge: return EquipmentSlot::SandWedge;
    case EquipmentSlot::SandWedge: return EquipmentSlot::LobWedge;
    case EquipmentSlot::Wood: return EquipmentSlot::Hybrid;
    case EquipmentSlot::Hybrid: return EquipmentSlot::Wood;
    default: return EquipmentSlot::None;
  }
}

EquipmentSlot OptionalSlotKey(const Item& item) {
  const auto* club = dynamic_cast<const Item::Club*>(&item);
  if (!club) DebugUtils::LogError("Slot Item is not a club, but needs to be");
  // An item that isn't a club continues with an empty type after the logged error, and so ends at
  // the `Driver` fallback below, like types that aren't listed.
  const std::string type = club ? ToLower(club->clubType) : "";
  if (type == "lw" || type == "aw") return EquipmentSlot::LobWedge;
  if (type == "sw") return EquipmentSlot::SandWedge;
  if (type == "wood") return EquipmentSlot::Wood;
  return type == "hybrid" ? EquipmentSlot::Hybrid : EquipmentSlot::Driver;
}

// `OptionType::PW` isn't included, since pitching wedges are treated as irons.
bool IsWedge(OptionType type) { return type == OptionType::LobWedge || type == OptionType::SandWedge; }
bool IsWoodOrHybrid(OptionType type) { return type == OptionType::Wood || type == OptionType::Hybrid; }
// Leaves out irons and putters; `IsOptionalClub` adds single irons and `PW`, but not `IronSet`.
bool IsOptionalComparableClub(OptionType type) {
  return type == OptionType::Driver || IsWoodOrHybrid(type) || IsWedge(type);
}
bool IsOptionalClub(OptionType type) {
  return IsOptionalComparableClub(type) || type == OptionType::Iron || type == OptionType::PW;
}

// A custom item takes precedence over the first item of the slot, and `recommendedItem` is
// ignored. Slots with neither add nothing, so an index in the result isn't an index of a slot.
std::vector<std::shared_ptr<Item>> EquippedItemList(const EquipmentInventory& inventory) {
  std::vector<std::shared_ptr<Item>> items;
  for (const InventorySlot& slot : inventory.inventorySlots) {
    if (slot.customItem) {
      items.push_back(slot.customItem);
    } else if (!slot.items.empty()) {
      items.push_back(slot.items.front());
    }
  }
  return items;
}

std::string EquipmentImageUrl(const Item& item) { return GearLogic::TextureUrlLarge(item); }

// A null item fails both casts and gets the same text as an item that is neither ball nor club.
std::string AdvancedSlotLabel(const Item* item) {
  using StringTable::GetExpandedString;
  if (dynamic_cast<const Item::Ball*>(item)) return GetExpandedString("Generic.ball");
  const auto* club = dynamic_cast<const Item::Club*>(item);
  if (!club) return "NOT A CLUB";
  const std::string type = ToLower(club->clubType);
  if (type == "lw" || type == "aw") return GetExpandedString("Generic.LobWedge");
  if (type == "sw") return GetExpandedString("Generic.SandWedge");
  // Other types are returned as written in the item, with their original case and without a lookup
  // in the string table.
  return type == "p" ? GetExpandedString("Generic.putter") : club->clubType;
}
}  // namespace EquipmentLogic
