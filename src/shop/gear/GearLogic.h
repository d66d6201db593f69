#pragma once
#include <string_view>

// The player's apparel gear.
namespace GearLogic {
bool IsDefaultGear(std::string_view gearCode);    // every player has it from the start
int GearCountForSlotCode(std::string_view slot);  // of the pieces won
int GearCountForAllSlotCodes();                   // of those that the player hasn't looked at yet
}  // namespace GearLogic
