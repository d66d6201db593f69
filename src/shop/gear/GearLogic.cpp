#include "shop/gear/GearLogic.h"

#include "core/NotBuilt.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "data/FindFirst.h"
#include "devices/SwingDeviceManager.h"
#include "player/PlayerLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearConfig.h"

namespace GearLogic {
bool IsGearProgressLoaded() { return !PlayerLogic::CurrentPlayer()->playerGearProgress.allGearProgressData.empty(); }

bool IsDefaultGear(std::string_view gearCode) {
  return std::ranges::any_of(GearConfigRepository::Config().defaultGear,
                             [&](const GearConfig::DefaultGear& gear) { return gear.gearCode == gearCode; });
}

static bool IsForSlot(std::string_view gearCode, std::string_view slot) {
  return std::ranges::any_of(GearConfigRepository::Config().gearDefs,
                             [&](const GearDef& def) { return def.code == gearCode && def.slot == slot; });
}
int GearCountForSlotCode(std::string_view slot) {
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player) return 0;
  return int(std::ranges::count_if(player->playerGearProgress.allGearProgressData, [&](const auto& piece) {
    return IsForSlot(piece.gearCode, slot) && !IsDefaultGear(piece.gearCode);
  }));
}
int GearCountForAllSlotCodes() {
  if (SwingDeviceManager::IsDeviceMode()) return 0;
  static constexpr std::pair<const char*, const char*> slots[] = {{"Headwear", PlayerPrefsKey::headWearCount},
                                                                  {"Shirt", PlayerPrefsKey::shirtCount},
                                                                  {"Pants", PlayerPrefsKey::pantsCount},
                                                                  {"Glove", PlayerPrefsKey::gloveCount},
                                                                  {"Footwear", PlayerPrefsKey::footWearCount}};
  int count = 0;
  for (const auto& [slot, seen] : slots) count += GearCountForSlotCode(slot) - PlayerPrefsHelper::GetInt(seen);
  return count;
}

const GearDef* GearDefFor(std::string_view code) {
  return FindFirst(GearConfigRepository::Config().gearDefs, &GearDef::code, code);
}
const PlayerGearProgress::GearProgressData* CurrentGearProgress(std::string_view code) {
  using Progress = PlayerGearProgress::GearProgressData;
  const auto& player = PlayerLogic::CurrentPlayer();
  return player ? FindFirst(player->playerGearProgress.allGearProgressData, &Progress::gearCode, code) : nullptr;
}
const GearConfig::UpgradeCost* UpgradeCostForGearLevelAndRarity(std::int32_t level, GearRarity rarity) {
  const GearConfig& config = GearConfigRepository::Config();
  const auto& costs = rarity == GearRarity::Epic   ? config.upgradeCostsEpic
                      : rarity == GearRarity::Rare ? config.upgradeCostsRare
                                                   : config.upgradeCosts;
  return FindFirst(costs, &GearConfig::UpgradeCost::level, level);
}

std::int32_t CurrentLevelForGearCode(std::string_view code) {
  const auto* progress = CurrentGearProgress(code);
  return progress ? progress->gearLevel : 0;
}

double GearStatsMultiplier(const GearDef& gear) {
  const auto& player = PlayerLogic::CurrentPlayer();
  const bool isBoosted = player && !player->gearStatBoostName.empty() &&
                         std::ranges::find(gear.setBonuses, player->gearStatBoostName) != gear.setBonuses.end();
  return isBoosted ? 1.15 : 1;
}

std::vector<GearDef::GearStats> ComputeEquippedGearStats() {
  std::vector<GearDef::GearStats> all;
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return all;
  const PlayerEquippedGear& worn = player->playerEquippedGear;
  for (const auto* code : {&worn.footwearCode, &worn.gloveCode, &worn.headwearCode, &worn.pantsCode, &worn.shirtCode}) {
    const std::int32_t level = code->empty() ? 0 : CurrentLevelForGearCode(*code);
    const GearDef* gear =
        level > 0 ? FindFirst(GearConfigRepository::Config().gearDefs, &GearDef::code, *code) : nullptr;
    const auto* reached = gear ? FindFirst(gear->levels, &GearDef::GearLevel::level, level) : nullptr;
    if (reached && reached->gearStats) all.push_back(reached->gearStats->Scaled(GearStatsMultiplier(*gear)));
  }
  return all;
}

const PlayerEquippedGear& AvatarVisualGear(const Player& player) {
  const bool showsLooks = player.apparelAppearanceEnabled && player.viewState == Player::ApparelViewState::Appearance;
  return showsLooks ? player.playerAppearanceGear : player.playerEquippedGear;
}
std::string GearName(std::string_view gearCode) {
  const auto& player = PlayerLogic::CurrentPlayer();
  const char* figure = player && player->gender == Gender::Male ? "Vovi" : "Zori";
  return StringTable::GetString("Gear_" + std::string(gearCode) + "_Name_" + figure);
}
std::string GearNameFromEquipmentID(std::string_view equipmentId) {
  return GearName(EquipmentDefRepository::GetGearCodeFromID(equipmentId));
}

float ApplyGearDistanceBuffs(float distance, std::string_view /*clubClass*/) {
  NotBuilt("gear: the distance that apparel adds");
  return distance;
}
}  // namespace GearLogic
