#pragma once
#include <string_view>

#include "shop/equipment/EquipmentOption.h"

struct BallSetDef;
struct ClubDef;
struct ClubSetDef;
struct EquipmentDef;
struct PlayerInventory;

// Assigns equipment to the places of the bag, and compares items for the same place.
namespace EquipLogic {
EquipmentOption::OptionType GetCategoryForClub(const ClubDef& club);  // Invalid for an unknown class, with a warning
EquipmentOption::OptionType GetCategoryForEquipment(const EquipmentDef* def);
int GetBagSetNumber(std::string_view bagId, const PlayerInventory& inventory);  // of the equipped set, else 1

// Compare by the configured weights. Any candidate is better than null.
bool IsClubBetter(const ClubDef* current, const ClubDef* candidate);
bool IsClubSetBetter(const ClubSetDef* current, const ClubSetDef* candidate);
bool IsBallBetter(const BallSetDef* current, const BallSetDef* candidate);
}  // namespace EquipLogic
