#pragma once
#include <string_view>

#include "shop/equipment/EquipmentOption.h"

struct BallSetDef;
struct ClubDef;
struct ClubSetDef;
struct EquipmentDef;
struct PlayerInventory;

// Where in the bag a definition belongs, and which of two is the better one.
namespace EquipLogic {
EquipmentOption::OptionType GetCategoryForClub(const ClubDef& club);  // Invalid for an unknown class, with a warning
EquipmentOption::OptionType GetCategoryForEquipment(const EquipmentDef* def);
int GetBagSetNumber(std::string_view bagId, const PlayerInventory& inventory);  // of the equipped set, else 1

// By the weights of the configuration. Anything is better than nothing.
bool IsClubBetter(const ClubDef* current, const ClubDef* candidate);
bool IsClubSetBetter(const ClubSetDef* current, const ClubSetDef* candidate);
bool IsBallBetter(const BallSetDef* current, const BallSetDef* candidate);
}  // namespace EquipLogic
