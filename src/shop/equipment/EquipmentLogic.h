#pragma once
#include "shop/equipment/EquipmentInventory.h"
#include "shop/equipment/EquipmentOption.h"

struct Item;

// Translates between the classes of clubs, the kinds of place in the bag and the slots of the equipment screen.
namespace EquipmentLogic {
using OptionType = EquipmentOption::OptionType;

std::optional<OptionType> FindOptionType(std::string_view clubClass);
OptionType ClubClassToOptionType(std::string_view clubClass);  // PW for an unknown class
EquipmentSlot OptionTypeToSlotKey(OptionType type);
EquipmentSlot AdditionalSlotKey(EquipmentSlot key);  // the kind that is listed with it, or None
EquipmentSlot OptionalSlotKey(const Item& club);     // the kind of the club that an optional slot holds

bool IsWedge(OptionType type);
bool IsWoodOrHybrid(OptionType type);
bool IsOptionalClub(OptionType type);
bool IsOptionalComparableClub(OptionType type);

// What a player takes to the course: one item for each place of the bag that has any.
std::vector<std::shared_ptr<Item>> EquippedItemList(const EquipmentInventory& inventory);

std::string EquipmentImageUrl(const Item& item);
std::string AdvancedSlotLabel(const Item* item);  // what a slot that holds it is called
}  // namespace EquipmentLogic
