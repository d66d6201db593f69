#pragma once
#include "shop/equipment/EquipmentInventory.h"
#include "shop/equipment/EquipmentOption.h"

struct Item;

// Converts between club classes, places in the bag and slots of the equipment screen.
namespace EquipmentLogic {
using OptionType = EquipmentOption::OptionType;

std::optional<OptionType> FindOptionType(std::string_view clubClass);
OptionType ClubClassToOptionType(std::string_view clubClass);  // PW for an unknown class
EquipmentSlot OptionTypeToSlotKey(OptionType type);
EquipmentSlot AdditionalSlotKey(EquipmentSlot key);  // the slot that is listed together with `key`, or None
EquipmentSlot OptionalSlotKey(const Item& club);     // the slot for a club of this type

bool IsWedge(OptionType type);
bool IsWoodOrHybrid(OptionType type);
bool IsOptionalClub(OptionType type);
bool IsOptionalComparableClub(OptionType type);

// The equipped items, one for each slot that has any.
std::vector<std::shared_ptr<Item>> EquippedItemList(const EquipmentInventory& inventory);

std::string EquipmentImageUrl(const Item& item);
std::string AdvancedSlotLabel(const Item* item);  // label of a slot that holds the item
}  // namespace EquipmentLogic
