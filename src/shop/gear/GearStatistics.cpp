/*
 * Computes what gear does for the player: the attributes shown for a level and the change to a
 * club's distance. The stats of a gear level are scaled by GearStatsMultiplier and become either
 * labelled attributes for the GearAttribute rows or one Stats entry per worn piece. During a game,
 * ApplyGearDistanceBuffs sums the session's entries for a club and turns the sum into a factor
 * through the curve in PhysicsConfig, unless IgnoreGearBuffs rules that out.
 */
#include "avatar/ApparelItem.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/data/FindFirst.h"
#include "shop/gear/GearAttribute.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/PhysicsConfig.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"

namespace GearLogic {
using Stats = GearStats;

// The boost applies only to gear that lists the player's boost name among its set bonuses; without
// a player or a boost the factor is 1.
double GearStatsMultiplier(const GearDef& gear) {
  const auto& player = PlayerLogic::CurrentPlayer();
  const bool isBoosted = player && !player->gearStatBoostName.empty() &&
                         std::ranges::find(gear.setBonuses, player->gearStatBoostName) != gear.setBonuses.end();
  return isBoosted ? 1.15 : 1;
}

std::vector<Attribute> AllAttributesForGearLevel(const GearDef& gear, const GearDef::GearLevel* level) {
  std::vector<Attribute> attributes;
  if (!level || !level->gearStats) return attributes;
  const Stats scaled = level->gearStats->Scaled(GearStatsMultiplier(gear));
  for (const Stats::Stat& stat : Stats::All()) {
    // A stat without a value is left out, but one that is set to 0 is kept. The order is that of
    // Stats::All().
    if (const Stats::Value& value = scaled.*stat.value)
      attributes.push_back({StringTable::GetExpandedString(stat.labelKey), *value});
  }
  return attributes;
}
double AttributeValue(const GearDef& gear, const GearDef::GearLevel* level, std::string_view label) {
  const std::vector<Attribute> attributes = AllAttributesForGearLevel(gear, level);
  const Attribute* found = FindFirst(attributes, &Attribute::label, label);
  return found ? found->value : 0;
}
// Compares displayed texts, not keys, so pass a label as AllAttributesForGearLevel produces it.
bool IsAttributePercentage(std::string_view label) {
  return label == StringTable::GetExpandedString("Stat_percentCoinEarnings_Name") ||
         label == StringTable::GetExpandedString("Stat_percentXp_Name");
}

static std::vector<Attribute> AttributesOf(const ApparelItem& item) {
  return item.gear && item.gearLevel ? AllAttributesForGearLevel(*item.gear, &*item.gearLevel)
                                     : std::vector<Attribute>();
}
bool HasGearAttributes(const ApparelItem& item) { return !AttributesOf(item).empty(); }

static const GearDef::GearLevel* LevelBefore(const ApparelItem& item) {
  const auto& levels = item.gear->levels;
  // Levels count from 1 and indexes from 0, hence the 2: level 3 reads index 1, which is level 2.
  // Level 1 is clamped to index 0 and so is compared with itself. The gear must have at least one
  // level.
  return &levels[std::size_t(std::clamp(item.level - 2, 0, int(levels.size()) - 1))];
}
void SetAttributes(ApparelItem& item, const std::vector<Ref<GearAttribute>>& rows, bool showUpgrade) {
  // Has to come before AttributesOf, which reads the item's gear and gear level.
  if (showUpgrade) item.UpdateGearData();
  const std::vector<Attribute> attributes = AttributesOf(item);
  for (std::size_t i = 0; i < rows.size(); ++i) {
    if (i >= attributes.size()) {
      rows[i]->SetHidden();
    } else if (const auto& [label, value] = attributes[i]; showUpgrade) {
      // Reached only if there are attributes, which means that item.gear is set and may be
      // dereferenced. A stat that the level before lacks gets 0 as its old value.
      rows[i]->SetUpgrade(label, value, AttributeValue(*item.gear, LevelBefore(item), label));
    } else {
      rows[i]->Set(label, value);
    }
  }
}

// Empty slots, pieces at level 0 and levels without stats add no entry, so an index in the result
// doesn't identify a slot.
std::vector<Stats> ComputeEquippedGearStats() {
  std::vector<Stats> all;
  for (const char* slot : {"Footwear", "Glove", "Headwear", "Pants", "Shirt"}) {
    const std::string code = GearCodeForSlot(EquippedGear(), slot);
    const std::int32_t level = code.empty() ? 0 : CurrentLevelForGearCode(code);
    const GearDef::GearLevel* reached = level > 0 ? GearLevelFor(code, level) : nullptr;
    if (reached && reached->gearStats)
      all.push_back(reached->gearStats->Scaled(GearStatsMultiplier(*GearDefFor(code))));
  }
  return all;
}

// The first rule that applies decides: no game or the winners circle, then the tournament's
// setting, then the game's own flag if the toggle is on, then match play. A tournament that is
// missing from a filled map ignores buffs, whereas an empty map falls through to the later rules.
bool IgnoreGearBuffs() {
  const auto& game = GameLogic::ActiveGameSession();
  if (!game || game->IsWinnersCircle()) return true;
  if (const auto& tournaments = *TournamentLogic::tournamentDetailsDataMap;
      game->IsTournament() && !tournaments.empty()) {
    const auto found = tournaments.find(game->tournamentId);
    return found == tournaments.end() || !found->second || !found->second->applyApparelBonus;
  }
  if (MobileConfigRepository::Vars().enableApparelBonusToggle) return !game->apparelBonusActive;
  return game->gameType == GameType::MatchPlay;
}

float ApplyGearDistanceBuffs(float distance, std::string_view clubClass) {
  using Buff = std::pair<std::string_view, Stats::Value Stats::*>;
  static constexpr Buff buffs[] = {{"Driver", &Stats::distanceDrivers}, {"Wood", &Stats::distanceWoods},
                                   {"Hybrid", &Stats::distanceHybrids}, {"Iron", &Stats::distanceIrons},
                                   {"PW", &Stats::distanceWedges},      {"SW", &Stats::distanceWedges},
                                   {"LW", &Stats::distanceWedges}};
  const auto buff = std::ranges::find(buffs, clubClass, &Buff::first);
  // Getting past IgnoreGearBuffs also proves that there is an active session, which the loop below
  // dereferences. A club class outside the table keeps its distance.
  if (buff == std::end(buffs) || IgnoreGearBuffs()) return distance;
  double sum = 0;
  for (const Stats& piece : GameLogic::ActiveGameSession()->LocalPlayerGearStats()) {
    sum += (piece.*buff->second).value_or(0);
  }
  return EvaluateDistanceCurve(distance, sum);
}
float EvaluateDistanceCurve(float distance, double attributeValue) {
  if (attributeValue <= 0) return distance;
  // The curve yields a factor, not a length: 1.1 turns a distance of 200 into 220. It needs at
  // least one point, since Evaluate gives 0 without any.
  return float(distance * PhysicsConfig::Instance().gearDistanceCurve.Evaluate(attributeValue));
}
}  // namespace GearLogic
