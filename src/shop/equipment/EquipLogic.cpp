/*
 * Sorts equipment into bag categories and decides whether one item beats another. A comparison
 * turns the stats of both items into one number, a sum of stats times configured weights, and
 * `ScoresHigher` compares the two numbers. Weights are fetched from the configuration at each
 * comparison, so no state is kept here.
 */
#include "shop/equipment/EquipLogic.h"

#include "core/config/MobileConfigRepository.h"
#include "core/config/MobileConfigVars.h"
#include "core/logging/DebugUtils.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentLogic.h"
#include "shop/equipment/inventory/PlayerInventory.h"

namespace EquipLogic {
using OptionType = EquipmentOption::OptionType;
using MobileConfig::WeightStats;

// Uses `FindOptionType` and not `ClubClassToOptionType`, because the latter hides an unknown class
// behind a fallback value.
OptionType GetCategoryForClub(const ClubDef& club) {
  const auto type = EquipmentLogic::FindOptionType(club.clubClass);
  if (!type) DebugUtils::LogWarning("NO DEFINITIONS SET FOR CLUBTYPE :  " + club.clubClass);
  return type.value_or(OptionType::Invalid);
}

// The kind of the definition is found by casts. A null `def` fails all of them and ends as
// `Invalid`.
OptionType GetCategoryForEquipment(const EquipmentDef* def) {
  if (dynamic_cast<const ClubSetDef*>(def)) return OptionType::IronSet;
  if (dynamic_cast<const BallSetDef*>(def)) return OptionType::Ball;
  const auto* club = dynamic_cast<const ClubDef*>(def);
  return club ? GetCategoryForClub(*club) : OptionType::Invalid;
}

int GetBagSetNumber(std::string_view bagId, const PlayerInventory& inventory) {
  const BagItemData* bag = inventory.BagDataForBagId(bagId);
  if (!bag) return 1;
  // If several sets are flagged as equipped, the first one in the list wins.
  const auto equipped = std::ranges::find_if(bag->sets, &BagItemData::Set::isEquipped);
  return equipped == bag->sets.end() ? 1 : equipped->bagSetNumber;
}

static const MobileConfig::EquipmentWeights& Weights() { return MobileConfigRepository::Vars().equipmentWeights; }

// "PW" maps to `IronSet` and so uses the weights of the irons, while "AW", "LW" and "SW" use those
// of the wedges. The last branch takes woods, hybrids and also unknown classes, which arrive here
// as `OptionType::PW`.
static WeightStats WeightsOfClass(const std::string& clubClass) {
  const OptionType type = EquipmentLogic::ClubClassToOptionType(clubClass);
  const auto& weights = type == OptionType::Driver      ? Weights().driver
                        : type == OptionType::IronSet   ? Weights().irons
                        : type == OptionType::Putter    ? Weights().putting
                        : EquipmentLogic::IsWedge(type) ? Weights().wedges
                                                        : Weights().woods;
  // A group that the configuration leaves out gets default weights instead of failing.
  return weights.value_or(WeightStats());
}

// Putters are rated by balance in place of distance, shaping and spin.
static float PutterScore(const ClubDef::InventoryDisplay& stats, const WeightStats& weights) {
  return stats.precision * weights.precision + stats.forgiveness * weights.forgiveness +
         stats.balance * weights.balance + stats.meterSpeed * weights.meterSpeed;
}

// Shared by single clubs and sets, which get their distance from different sources; that is why it
// is a parameter. Balance doesn't count here.
static float ClubScore(float distance, const ClubDef::InventoryDisplay& stats, const WeightStats& weights) {
  return distance * weights.distance + stats.precision * weights.precision + stats.forgiveness * weights.forgiveness +
         stats.shaping * weights.shotShaping + stats.spin * weights.spin + stats.meterSpeed * weights.meterSpeed;
}

template <class Def, class Score>
static bool ScoresHigher(const Def* current, const Def* candidate, const Score& score) {
  // The comparison is strict, so equal scores keep the current item. A null `current` returns
  // before `score` runs, and the callers' functions may therefore rely on it being set.
  return !current || (candidate && score(*candidate) > score(*current));
}

bool IsClubBetter(const ClubDef* current, const ClubDef* candidate) {
  return ScoresHigher(current, candidate, [&](const ClubDef& club) {
    // Both clubs are rated with the weights of the current club's class, even if the candidate has
    // another class; otherwise the two sums would not be on the same scale.
    const WeightStats weights = WeightsOfClass(current->clubClass);
    if (current->clubClass == "P") return PutterScore(club.inventoryDisplay, weights);
    // A club without a "Full" distance enters with -1, so with a distance weight of 2 it gets -2
    // from this term.
    return ClubScore(club.clubDistances.LongestMaxDistance(), club.inventoryDisplay, weights);
  });
}

bool IsClubSetBetter(const ClubSetDef* current, const ClubSetDef* candidate) {
  return ScoresHigher(current, candidate, [](const ClubSetDef& set) {
    // Sets are rated as irons whatever their `clubClass` is. A set whose distance isn't a range
    // enters with 0.
    return ClubScore(float(set.GetMaxDistance()), set.inventoryDisplay, Weights().irons.value_or(WeightStats()));
  });
}

// Balls have their own three stats, so neither of the club formulas fits.
bool IsBallBetter(const BallSetDef* current, const BallSetDef* candidate) {
  return ScoresHigher(current, candidate, [](const BallSetDef& ball) {
    const WeightStats weights = Weights().ball.value_or(WeightStats());
    const auto& stats = ball.inventoryDisplay;
    return stats.distance * weights.distance + stats.spin * weights.spin + stats.durability * weights.durability;
  });
}
}  // namespace EquipLogic
