/*
 * Turns gear definitions into what the player sees: names, shop descriptions, rarity colours,
 * wearables for a figure and icon addresses. Wearables are picked by GenderAssetId, on which both
 * the lookup by level and the list of variations rest, so a change to its matching rule reaches
 * both. GearName and AllGearVariations read the current player, while the wearable lookups take
 * the player as an argument.
 */
#include "avatar/ApparelItem.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/files/Bundle.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/look/ColorLogic.h"

namespace GearLogic {
static const char* PrefixFor(const Player& player) { return PlayerLogic::IsMale(player) ? kMalePrefix : kFemalePrefix; }

// The key ends in the prefix of the player's figure, so code "X" is looked up as "Gear_X_Name_"
// plus that prefix. Without a current player the female form is used.
std::string GearName(std::string_view gearCode) {
  const auto& player = PlayerLogic::CurrentPlayer();
  return StringTable::GetString(Format("Gear_{0}_Name_{1}", {gearCode, player ? PrefixFor(*player) : kFemalePrefix}));
}
std::string GearNameFromEquipmentID(std::string_view equipmentId) {
  return GearName(EquipmentDefRepository::GetGearCodeFromID(equipmentId));
}
std::string GearAssetDescription(std::string_view assetId) { return StringTable::GetString(assetId); }

std::string GearShopItemDescriptionShort(const GearDef& gear) {
  // Checked first because front() below needs at least one level. The list shows the labels of the
  // first level's stats, without their values.
  if (gear.levels.empty())
    return StringTable::GetFormattedString("gear_storeitem_description_short_nostats", gear.DisplayName());
  std::string list;
  for (const Attribute& attribute : AllAttributesForGearLevel(gear, &gear.levels.front())) {
    list += "  - " + attribute.label + "\n";
  }
  return StringTable::GetFormattedString("gear_storeitem_description_short", gear.DisplayName(), list);
}
std::string GearShopItemDescriptionLong(const GearDef& gear) {
  const auto sponsor = gear.FindSponsorDef();
  return sponsor ? StringTable::GetFormattedString("gear_storeitem_description_long", sponsor->displayName)
                 : StringTable::GetString("gear_storeitem_description_long_nobrand");
}

std::string Rarity(GearRarity rarity) {
  return StringTable::GetString(rarity == GearRarity::Rare   ? "gear.rarity.rare"
                                : rarity == GearRarity::Epic ? "gear.rarity.epic"
                                                             : "gear.rarity.common");
}
Color RarityColor(GearRarity rarity) {
  return rarity == GearRarity::Rare   ? ColorLogic::ApparelRare
         : rarity == GearRarity::Epic ? ColorLogic::ApparelEpic
                                      : ColorLogic::ApparelCommon;
}
// Exactly Common turns transparent; a value outside the named ones would still get the common
// colour from RarityColor.
Color RarityColorWithTransparentCommon(GearRarity rarity) {
  return rarity == GearRarity::Common ? ColorLogic::Transparent : RarityColor(rarity);
}

// Picks the first id that starts with the lowercased prefix of the figure; the ids are compared as
// they stand, so their own prefix must be lowercase to match. Without a match the first id serves,
// and an empty list gives an empty string.
std::string GenderAssetId(const std::vector<std::string>& assetIds, const Player& player) {
  if (assetIds.empty()) return "";
  const std::string prefix = ToLower(PrefixFor(player));
  for (const std::string& id : assetIds) {
    if (id.starts_with(prefix)) return id;
  }
  if (assetIds.size() > 1) DebugUtils::LogWarning("Multiple possible AssetIds, choosing first one: " + assetIds[0]);
  return assetIds[0];
}
// For upgradeable gear, the highest level from 1 up to the given one that unlocks something
// decides: with unlocks at levels 1 and 4, level 3 still gives the wearable of level 1. For other
// gear only the first entry counts, and the given level must be at least 1. If nothing qualifies,
// the result is empty.
std::string GenderAssetIdForGearLevel(std::int32_t level, const GearDef& gear, const Player& player) {
  const GearDef::GearLevel* newest = nullptr;  // highest reached level that unlocks a wearable
  for (const GearDef::GearLevel& entry : gear.levels) {
    const bool isReached = gear.upgradeable ? entry.level >= 1 && entry.level <= level : level >= 1;
    if (isReached && !entry.assetUnlocks.empty() && (!newest || entry.level > newest->level)) newest = &entry;
    if (!gear.upgradeable) break;
  }
  if (level < 0) DebugUtils::LogWarning(Format("Failed to find any assetIds for {0} at level {1}", {gear.code, level}));
  return newest ? GenderAssetId(newest->assetUnlocks, player) : "";
}
std::string GenderAssetIdForGearLevel(std::int32_t level, std::string_view gearCode, const Player& player) {
  const GearDef* def = GearDefFor(gearCode);
  return def ? GenderAssetIdForGearLevel(level, *def, player) : "";
}

std::vector<Variation> AllGearVariations(const ApparelItem& item) {
  std::vector<Variation> variations;
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!item.gear || !player) return variations;
  std::int32_t position = 0;
  for (const GearDef::GearLevel& level : item.gear->levels) {
    // Counted before anything is skipped, so a position is the place in the level list, starting
    // at 1: levels that unlock A, nothing, A and B give A at 1 and B at 4.
    ++position;
    const std::string assetId = GenderAssetId(level.assetUnlocks, *player);
    if (!assetId.empty() && !FindFirst(variations, &Variation::assetId, assetId))
      variations.push_back({assetId, position});
  }
  return variations;
}
bool HasColorOptions(const ApparelItem& item) { return AllGearVariations(item).size() > 1; }

std::string WearableIcon(const std::string& code, const std::string& size, const std::string& gender) {
  // An empty gender drops its underscore too: "cap" in size "sml" becomes "cap_sml", and with
  // gender "m" it becomes "cap_m_sml".
  const std::string name = code + "_" + (gender.empty() ? "" : gender + "_") + size;
  return MediaProvider::GetTabletMediaBundleUrl("Wearables/" + name + std::string(Bundle::ending));
}
std::string WearableIconSmallUrl(const std::string& assetId, const std::string& gender) {
  return WearableIcon(assetId, "sml", gender);
}
std::string WearableIconLargeUrl(const std::string& assetId, const std::string& gender) {
  return WearableIcon(assetId, "lrg", gender);
}
}  // namespace GearLogic
