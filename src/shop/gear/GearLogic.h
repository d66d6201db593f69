#pragma once
#include <string_view>

#include "shop/gear/GearConfig.h"
#include "shop/gear/PlayerGearProgress.h"

struct Player;
struct PlayerEquippedGear;

// The player's apparel gear, and what it does for them.
namespace GearLogic {
bool IsGearProgressLoaded();
bool IsDefaultGear(std::string_view gearCode);    // every player has it from the start
int GearCountForSlotCode(std::string_view slot);  // of the pieces won
int GearCountForAllSlotCodes();                   // of those that the player hasn't looked at yet

// Each is absent when there is none.
const GearDef* GearDefFor(std::string_view gearCode);
const PlayerGearProgress::GearProgressData* CurrentGearProgress(std::string_view gearCode);
const GearConfig::UpgradeCost* UpgradeCostForGearLevelAndRarity(std::int32_t level, GearRarity rarity);

std::int32_t CurrentLevelForGearCode(std::string_view gearCode);  // 0: not theirs
double GearStatsMultiplier(const GearDef& gear);                  // of a piece whose set is boosted for the moment
// Of each piece that they wear and whose level helps. A game asks once: `GameSession::LocalPlayerGearStats`.
std::vector<GearDef::GearStats> ComputeEquippedGearStats();
float ApplyGearDistanceBuffs(float distance, std::string_view clubClass);  // how far such a club carries with that gear

const PlayerEquippedGear& AvatarVisualGear(const Player& player);  // what their avatar shows
std::string GearName(std::string_view gearCode);                   // for the signed-in player's figure
std::string GearNameFromEquipmentID(std::string_view equipmentId);
std::string TextureUrlLarge(const struct Item& item);
}  // namespace GearLogic
