/*
 * Works out the figures on an offered item's card as differences from the equipped equipment.
 * `Compare` picks clubs or balls by the definition's type, takes the offered stats from the
 * catalogue record, and looks up the equipped counterpart among the player's items. If there is
 * none, a blank definition stands in, so the same subtraction works in both cases. The attributes
 * are listed by position, and the card's labels rely on that order.
 */
#include "progression/levels/LevelUpSpecs.h"

#include <cmath>

#include "play/texts/UnitHelper.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "state/player/Player.h"

namespace {
using Verdict = LevelUpSpecs::Verdict;

// The verdict uses the rounded value, so that "+0.0" never counts as a gain.
LevelUpSpecs::Attribute Difference(float offered, float equipped) {
  // Rounds to one decimal: 5.26 against 5 gives 0.3 and "+0.3", while 5.04 against 5 gives 0 and
  // counts as the same. Negative values bring their own minus sign.
  const float shown = std::round((offered - equipped) * 10) / 10;
  if (shown == 0) return {"+0.0", Verdict::Same};
  return {(shown > 0 ? "+" : "") + ToText(shown, "F1"), shown > 0 ? Verdict::Better : Verdict::Worse};
}

LevelUpSpecs::Attribute DurabilityDifference(float offered, float equipped) {
  // The marker has to be handled before any subtraction: -1 against 20 would otherwise read
  // "-21.0" and look worse.
  constexpr float unlimited = -1;
  if (offered == unlimited && equipped == unlimited) return {"-", Verdict::BothUnlimited};
  if (offered == unlimited) return {"U", Verdict::Better};
  // A difference from unlimited makes no sense, so the offered durability itself is shown.
  if (equipped == unlimited) return {ToText(offered), Verdict::Worse};
  return Difference(offered, equipped);
}

// The item itself may be a `Stats`; otherwise the stats are in an optional member.
template <class Stats>
Stats StatsOf(const Item& item, const std::optional<Stats>& part) {
  const auto* own = dynamic_cast<const Stats*>(&item);
  // If the item has the stats in neither place, default stats are used.
  return own ? *own : part.value_or(Stats());
}

ClubDef EquippedClubOrBlank(const Player& player, const std::string& clubClass) {
  for (const ClubItem& club : player.clubItems) {
    // Items that aren't equipped, or whose definition isn't a `ClubDef`, give null and are
    // skipped.
    const auto definition = club.isEquipped ? EquipmentDefRepository::Find<ClubDef>(club.id) : nullptr;
    if (definition && definition->clubClass == clubClass) return *definition;
  }
  return {};
}

BallSetDef EquippedBallOrBlank(const Player& player) {
  for (const BallSetItem& ball : player.ballSetItems) {
    const auto definition = ball.isEquipped ? EquipmentDefRepository::Find<BallSetDef>(ball.id) : nullptr;
    if (definition) return *definition;
  }
  return {};
}

LevelUpSpecs CompareClubs(const std::string& clubClass, const ClubStats& offered, const Player& player) {
  // A local copy, which must live as long as the reference into it on the next line.
  const ClubDef club = EquippedClubOrBlank(player, clubClass);
  const ClubDef::InventoryDisplay& equipped = club.inventoryDisplay;
  const auto precision = Difference(offered.precision, equipped.precision);
  const auto forgiveness = Difference(offered.forgiveness, equipped.forgiveness);
  const auto meterSpeed = Difference(offered.meterSpeed, equipped.meterSpeed);
  if (clubClass == "P") {
    return {LevelUpSpecs::Kind::Putter,
            {precision, forgiveness, Difference(offered.balance, equipped.balance), meterSpeed}};
  }
  constexpr std::string_view compared[] = {"Wood", "AW", "PW", "SW", "LW", "Driver", "Hybrid"};
  // Other club classes give a blank result of kind `None`, so the card shows no figures.
  if (std::ranges::find(compared, clubClass) == std::end(compared)) return {};
  float distance = 0;
  // The offered distance is text; if it can't be read, it counts as 0.
  if (!ReadText(offered.distance, distance)) distance = 0;
  using UnitHelper::YardsInMainUnit;
  // A club without a "Full" distance, such as the blank one, counts as 0, so an offered 230 would
  // show as "+230.0" if yards are the main unit.
  const float equippedDistance = club.clubDistances.GetMaxDistance("Full").value_or(0);
  return {LevelUpSpecs::Kind::Club,
          {Difference(YardsInMainUnit(distance), YardsInMainUnit(equippedDistance)), precision, forgiveness,
           Difference(offered.spin, equipped.spin), meterSpeed}};
}

LevelUpSpecs CompareBalls(const BallStats& offered, const Player& player) {
  // Copied, because the ball definition is a temporary that ends with this statement.
  const BallSetDef::InventoryDisplay equipped = EquippedBallOrBlank(player).inventoryDisplay;
  return {LevelUpSpecs::Kind::Ball,
          {Difference(offered.distance, equipped.distance), Difference(offered.spin, equipped.spin),
           DurabilityDifference(offered.durability, equipped.durability), Difference(offered.feel, equipped.feel)}};
}
}  // namespace

LevelUpSpecs LevelUpSpecs::Compare(const EquipmentDef* definition, const Item& item, const Player& player) {
  // The cast gives null for a null definition too, so that case falls through to the blank result.
  if (const auto* club = dynamic_cast<const ClubDef*>(definition)) {
    return CompareClubs(club->clubClass, StatsOf(item, item.clubStats), player);
  }
  if (dynamic_cast<const BallSetDef*>(definition)) return CompareBalls(StatsOf(item, item.ballStats), player);
  return {};
}
