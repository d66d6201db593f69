/*
 * Looks up gear definitions, keeps track of the gear that players own and applies server replies
 * to it. Definitions are found by code in the current config, and the returned pointers point into
 * it. The signed-in player's progress is reached through AllGearProgress: the reply handlers write
 * there, and the functions for levels, cards and counts read from it. The gear of a visited player
 * is kept apart in `visited`. RefreshBlips tells listeners when the number of unseen pieces may
 * have changed.
 */
#include "shop/gear/GearLogic.h"

#include "avatar/ApparelItem.h"
#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "net/api/equipment/GetGearProgressRequest.h"
#include "net/api/equipment/UpgradeGearRequest.h"
#include "net/records/SponsorPackData.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearItemDef.h"
#include "state/devices/SwingTraits.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerWide.h"

namespace GearLogic {
// Definitions

const GearDef* GearDefFor(std::string_view code) {
  return FindFirst(GearConfigRepository::Config().gearDefs, &GearDef::code, code);
}
std::vector<const GearDef*> AllGearDefsForSponsorAndSlot(std::string_view sponsorCode, std::string_view slot) {
  std::vector<const GearDef*> all;
  for (const GearDef& def : GearConfigRepository::Config().gearDefs) {
    if (def.sponsor == sponsorCode && def.slot == slot) all.push_back(&def);
  }
  return all;
}
// If several pieces match, the first one in the config wins.
const GearDef* GearDefForSponsorAndSlot(std::string_view sponsorCode, std::string_view slot) {
  const auto all = AllGearDefsForSponsorAndSlot(sponsorCode, slot);
  return all.empty() ? nullptr : all.front();
}
const GearDef::GearLevel* GearLevelFor(std::string_view code, std::int32_t level) {
  const GearDef* def = GearDefFor(code);
  return def ? FindFirst(def->levels, &GearDef::GearLevel::level, level) : nullptr;
}
bool IsDefaultGear(std::string_view code) {
  return FindFirst(GearConfigRepository::Config().defaultGear, &GearConfig::DefaultGear::gearCode, code);
}
std::string GetBrandMappingNameFor(std::string_view brandId) {
  const auto* mapping =
      FindFirst(GearConfigRepository::Config().brandMappings, &GearConfig::BrandMappings::id, brandId);
  return mapping ? mapping->brandName : "";
}
// The comparison ignores case, so "foxwind" gives "fw". A code that isn't in the table gives "ge".
std::string GetShortSponsorCode(std::string_view sponsorCode) {
  static constexpr std::pair<const char*, const char*> shortCodes[] = {
      {"Foxwind", "fw"}, {"MAX", "mx"}, {"SwingEdge", "se"}, {"Velmora", "velmora"}, {"Meadow", "md"}};
  for (const auto& [code, shortCode] : shortCodes) {
    if (EqualsIgnoringCase(code, sponsorCode)) return shortCode;
  }
  return "ge";
}

// Owned gear

PlayerGearProgress& AllGearProgress() {
  // Stands in when nobody is signed in, so that callers always get a valid reference.
  static ProcessWide<PlayerGearProgress> nobodys;
  const auto& player = PlayerLogic::CurrentPlayer();
  return player ? player->playerGearProgress : *nobodys = {};
}
// The pointer leads into the vector of pieces. Adding a piece or loading new progress can
// invalidate it, so don't keep it across the reply handlers.
static Progress* FindOwnProgress(std::string_view code) {
  auto& pieces = AllGearProgress().allGearProgressData;
  return FindFirst(pieces, &Progress::gearCode, code);
}
// A loaded list holds at least the default gear, so an empty one means that nothing has arrived
// yet. Also false when nobody is signed in.
bool IsGearProgressLoaded() { return !AllGearProgress().allGearProgressData.empty(); }
const Progress* CurrentGearProgress(std::string_view code) { return FindOwnProgress(code); }
std::int32_t CurrentLevelForGearCode(std::string_view code) {
  const Progress* progress = CurrentGearProgress(code);
  return progress ? progress->gearLevel : 0;
}
std::int32_t CurrentGearCardCount(std::string_view code) {
  const Progress* progress = CurrentGearProgress(code);
  return progress ? progress->gearCardCount : 0;
}

// Returns copies of the pieces in one slot. A piece whose code isn't in the config is logged and
// left out, so callers can count on a definition for each returned piece.
std::vector<Progress> AllGearProgressForGearCode(std::string_view slot, bool ignoreDefaults) {
  std::vector<Progress> pieces;
  for (const Progress& piece : AllGearProgress().allGearProgressData) {
    const GearDef* def = GearDefFor(piece.gearCode);
    if (!def) {
      DebugUtils::LogWarning("No gear def for code " + piece.gearCode);
    } else if (def->slot == slot && !(ignoreDefaults && IsDefaultGear(piece.gearCode))) {
      pieces.push_back(piece);
    }
  }
  return pieces;
}
int GearCountForSlotCode(std::string_view slot) { return int(AllGearProgressForGearCode(slot, true).size()); }
int GearCountForAllSlotCodes() {
  // Gear has no use with such a swing, so no piece is announced as new.
  if (!CurrentSwing().usesGear) return 0;
  static constexpr std::pair<const char*, const char*> slots[] = {{"Headwear", PlayerPrefsKey::headWearCount},
                                                                  {"Shirt", PlayerPrefsKey::shirtCount},
                                                                  {"Pants", PlayerPrefsKey::pantsCount},
                                                                  {"Glove", PlayerPrefsKey::gloveCount},
                                                                  {"Footwear", PlayerPrefsKey::footWearCount}};
  int count = 0;
  // The preferences hold the number of pieces already seen in each slot. With 5 shirts owned and 3
  // seen, the shirts add 2.
  for (const auto& [slot, seen] : slots) count += GearCountForSlotCode(slot) - PlayerPrefsHelper::GetInt(seen);
  return count;
}
bool DoesPlayerOwnGear(std::string_view equipmentId) {
  const auto def = EquipmentDefRepository::Find<GearItemDef>(equipmentId);
  return def && CurrentLevelForGearCode(def->gearCode) > 0;
}

// Goes by the text of the code, whereas IsDefaultGear goes by the list in the config.
static bool IsNamedDefault(std::string_view code) { return code.find("Default") != std::string_view::npos; }
static bool IsNotedAsSeen(std::string_view code) {
  // The setting is one text with codes separated by spaces, so a code must not contain a space.
  // Comparing whole codes keeps "Hat1" apart from "Hat10".
  const std::vector<std::string> seen = Split(Settings::Text(PlayerPrefsKey::ownedGearItems), " ");
  return std::ranges::find(seen, code) != seen.end();
}
bool HasUserSeenThisItemBefore(std::string_view code) { return IsDefaultGear(code) || IsNotedAsSeen(code); }
// Recording a code twice has no effect, so the setting doesn't grow with repeats.
void RecordNewItemReceived(std::string_view code) {
  if (IsNamedDefault(code) || IsNotedAsSeen(code)) return;
  Settings::SetText(PlayerPrefsKey::ownedGearItems,
                    Settings::Text(PlayerPrefsKey::ownedGearItems) + " " + std::string(code));
  Settings::Save();
}

// Goes through the slots in the order of GearCodes and returns the first piece that isn't named as
// default and doesn't have exactly one level. If both a glove and a shirt qualify, the glove is
// returned, as its slot comes first.
const GearDef* GearToEquipForFTE() {
  for (const char* slot : GearCodes) {
    for (const Progress& piece : AllGearProgressForGearCode(slot, false)) {
      // Not null, because AllGearProgressForGearCode has already dropped pieces without a
      // definition.
      const GearDef* def = GearDefFor(piece.gearCode);
      if (!IsNamedDefault(piece.gearCode) && def->levels.size() != 1) return def;
    }
  }
  return nullptr;
}

// Separate from the player's own gear, which affects shots.
struct VisitedProgress {
  // Tells whose pieces these are, so that GearProgressOf doesn't show one player's gear on
  // another's profile.
  std::string userId;
  std::vector<Progress> pieces;
};
static PlayerWide<VisitedProgress> visited;

// The signed-in player's own profile reads the live progress, so upgrades show at once. For
// another player the result is null unless their gear was the last to be loaded.
const Progress* GearProgressOf(const Player& owner, std::string_view code) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (player && player->userId == owner.userId) return CurrentGearProgress(code);
  return visited->userId == owner.userId ? FindFirst(visited->pieces, &Progress::gearCode, code) : nullptr;
}

// Upgrades

const GearConfig::UpgradeCost* UpgradeCostForGearLevelAndRarity(std::int32_t level, GearRarity rarity) {
  const GearConfig& config = GearConfigRepository::Config();
  // The reference binds to a list inside the config. A copy would leave the returned pointer
  // dangling.
  const auto& costs = rarity == GearRarity::Epic   ? config.upgradeCostsEpic
                      : rarity == GearRarity::Rare ? config.upgradeCostsRare
                                                   : config.upgradeCosts;
  return FindFirst(costs, &GearConfig::UpgradeCost::level, level);
}
const GearConfig::UpgradeCost* FindNextUpgrade(const GearDef& gear, std::int32_t level) {
  return gear.upgradeable ? UpgradeCostForGearLevelAndRarity(level, gear.itemRarity) : nullptr;
}
// Checks cards only, not coins. If the upgrade costs 10 cards, 10 are enough and 9 are not. An
// item without a next upgrade gives false.
bool CanItemBeUpgraded(const ApparelItem& item) {
  return item.upgradeCost && item.cardCount >= item.upgradeCost->cardCost;
}
bool IsMaxedItem(std::int32_t cardCount) {
  const auto& costs = GearConfigRepository::Config().upgradeCosts;
  return !costs.empty() && cardCount >= costs.back().cardCost;
}

// Server replies

void HandleGearProgress(const GetGearProgressResponse& reply, bool updateBlip) {
  // Every player has the default gear, so an empty list means that the reply has no data.
  if (reply.allGearProgress.empty()) return;
  // Replaces the whole list, so pointers from CurrentGearProgress are invalid after this.
  AllGearProgress().allGearProgressData = reply.allGearProgress;
  if (updateBlip) RefreshBlips();
}
void HandleOtherPlayersGearProgress(const GetGearProgressResponse& reply, const std::string& userId) {
  *visited = {userId, reply.allGearProgress};
}
void HandleGearUpgrade(ApparelItem& item, const UpgradeGearResponse& reply) {
  if (Progress* progress = FindOwnProgress(reply.gearCode)) {
    // The new level and card count must be stored before UpdateGearData runs, or the item would be
    // updated while the progress is still old.
    progress->gearLevel = reply.gearLevel;
    progress->gearCardCount = reply.gearCardCount;
    item.UpdateGearData();
  }
  // The balance is set even if the piece isn't among the player's gear.
  PlayerLogic::SetCoinBalance(reply.coinBalance);
}
void HandleSponsorPackItems(const std::vector<SponsorPackData>& packs) {
  for (const SponsorPackData& pack : packs) {
    for (const SponsorPackData::ApparelItem& won : pack.apparelItems) {
      // Looked up again for each piece, because an earlier one in the same reply may have added
      // it. A new piece won with 5 cards and then again with 3 ends up as one entry with 8.
      if (Progress* held = FindOwnProgress(won.gearCode)) {
        held->gearCardCount += won.quantity;
      } else {
        // A piece won for the first time starts at level 1, which counts as owned.
        AllGearProgress().allGearProgressData.push_back({won.gearCode, 1, won.quantity});
      }
    }
  }
  // Raised once after all packs are added, so listeners count the complete result.
  RefreshBlips();
}
}  // namespace GearLogic
