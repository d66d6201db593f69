/*
 * Fills the statistic rows for balls, clubs and putters, either from one inventory entry or with
 * the differences between two. The helpers reduce an entry to its statistics and fall back to
 * empty ones, so the views needn't deal with a missing definition. The views pass plain numbers or
 * finished texts to EquipmentSpecRow, which handles label, colour and bar. The club set view
 * stands apart: it reads the shared purchase item instead of an entry.
 */
#include "shop/equipment/specs/EquipmentSpecs.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "play/texts/UnitHelper.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/specs/EquipmentSpecsPanel.h"

namespace {
// A marker and not a quantity: DurabilityText replaces it with a word, and the single ball view
// hides the bar for it.
constexpr float kUnlimitedDurability = -1;

// Returns empty statistics for an entry without a definition.
BallSetDef::InventoryDisplay BallStatsOf(const PlayerInventory::InventoryData& entry) {
  // The cast gives null for an entry of another kind, which is then treated like one without a
  // definition.
  const auto* ball = dynamic_cast<const PlayerInventory::BallData*>(&entry);
  return ball && ball->ballSetDef ? ball->ballSetDef->inventoryDisplay : BallSetDef::InventoryDisplay();
}
const ClubDef& ClubDefOf(const PlayerInventory::InventoryData& entry) {
  // Static because a reference to it is returned and must stay valid after the call.
  static const ClubDef none;
  const auto* club = dynamic_cast<const PlayerInventory::ClubData*>(&entry);
  return club && club->clubDef ? *club->clubDef : none;
}
std::shared_ptr<const ClubSetDef> FindSetDefOf(const PlayerInventory::InventoryData& entry) {
  const bool isSet = dynamic_cast<const PlayerInventory::ClubSetData*>(&entry);
  return isSet ? EquipmentDefRepository::FindClubSet(entry.id) : nullptr;
}
ClubDef::InventoryDisplay ClubStatsOf(const PlayerInventory::InventoryData& entry) {
  const auto set = FindSetDefOf(entry);
  // A set without a definition falls through to ClubDefOf, and so gets empty statistics at worst.
  return set ? set->inventoryDisplay : ClubDefOf(entry).inventoryDisplay;
}
float ReachOf(const PlayerInventory::InventoryData& entry) {
  return ClubDefOf(entry).clubDistances.LongestMaxDistance();
}
std::string DurabilityText(float durability) {
  return durability == kUnlimitedDurability ? StringTable::GetString("UNLIM")
                                            : StringHelper::FloatToMathSignString(durability);
}
}  // namespace

void EquipmentSpecRow::Show(float value) {
  ShowBar(value);
  ShowText(StringHelper::FloatToMathSignString(value));
}
void EquipmentSpecRow::ShowText(const std::string& text) {
  label->SetText(text);
  // Needed on each call, as an earlier ShowDifference may have left the label red or transparent.
  label->SetColor(plainColor);
}
void EquipmentSpecRow::ShowBar(float value) {
  // Does nothing in a template without a bar. A value of 4 fills half of it: 4 / (0 + 8) = 0.5.
  if (slider) slider->SetValue(EquipmentSpecsPanel::ClampSpecSlider(value));
}
void EquipmentSpecRow::ShowDifference(float difference) {
  ShowDifference(difference, StringHelper::FloatToMathSignString(difference));
}
void EquipmentSpecRow::ShowDifference(float difference, const std::string& text) {
  // Must come before the colours below, because ShowText resets the label to its plain colour.
  // Only a gain gets a sign added here.
  ShowText(difference > 0 ? "+" + text : text);
  if (difference == 0 || difference == kUnlimitedDurability) {
    // Zero alpha hides the text but leaves the label active, so the next ShowText makes it visible
    // again.
    label->SetColor({0, 0, 0, 0});
  } else if (difference < 0) {
    label->SetColor({1, 0, 0, 1});
  }
}

void EquipmentBallSpecs::ShowSingleSpecs(const Entry& single) {
  const auto stats = BallStatsOf(single);
  distance->Show(stats.distance);
  spin->Show(stats.spin);
  feel->Show(stats.feel);
  durability->ShowBar(stats.durability);
  durability->ShowText(DurabilityText(stats.durability));
  // Also switches the bar back on when a ball with limited durability follows an unlimited one.
  if (durability->slider) durability->slider->gameObject->SetActive(stats.durability != kUnlimitedDurability);
}

void EquipmentBallSpecs::ShowCompareSpecs(const Entry& single, const Entry& compare) {
  const auto stats = BallStatsOf(single), other = BallStatsOf(compare);
  // The bar stands for `compare` and the label for the gap. With distances of 6 and 4, the bar is
  // half full and the label shows a gain of 2.
  distance->ShowBar(other.distance);
  distance->ShowDifference(stats.distance - other.distance);
  spin->ShowBar(other.spin);
  spin->ShowDifference(stats.spin - other.spin);
  feel->ShowBar(other.feel);
  feel->ShowDifference(stats.feel - other.feel);
  // Nothing can be measured against an unlimited ball, so the marker is passed on and
  // ShowDifference hides the label.
  const float longer =
      other.durability == kUnlimitedDurability ? kUnlimitedDurability : stats.durability - other.durability;
  durability->ShowDifference(longer, DurabilityText(longer));
}

// For a set, the labels show its own statistics, and the bars those of its first club.
void EquipmentClubSpecs::ShowSingleSpecs(const Entry& single) {
  const auto set = FindSetDefOf(single);
  const auto figures = ClubStatsOf(single), bars = ClubDefOf(single).inventoryDisplay;
  // A set has a distance of its own, while a single club is represented by its longest maximum
  // distance.
  avgDist->ShowText(set ? UnitHelper::GetDistanceAvg(set->distance)
                        : UnitHelper::GetRoundedDistanceAndUnitsFromYards(ReachOf(single), false));
  trajectory->ShowText(LocalizationLogic::TrajectoryString(figures.trajectory));
  // The member pointer reads the same statistic from both `figures` and `bars`, so the two can't
  // get mixed up.
  const auto show = [&](EquipmentSpecRow* row, float ClubDef::InventoryDisplay::* stat) {
    row->Show(figures.*stat);
    // Must follow Show, which has just set the bar to the label's figure. For a single club the
    // two values are the same.
    row->ShowBar(bars.*stat);
  };
  show(precision, &ClubDef::InventoryDisplay::precision);
  show(forgiveness, &ClubDef::InventoryDisplay::forgiveness);
  show(shotShaping, &ClubDef::InventoryDisplay::shaping);
  show(spin, &ClubDef::InventoryDisplay::spin);
  show(meterSpeed, &ClubDef::InventoryDisplay::meterSpeed);
}

void EquipmentClubSpecs::ShowCompareSpecs(const Entry& single, const Entry& compare) {
  const auto stats = ClubStatsOf(single), other = ClubStatsOf(compare);
  // Only labels change in this comparison; the bars keep what was last set.
  precision->ShowDifference(stats.precision - other.precision);
  forgiveness->ShowDifference(stats.forgiveness - other.forgiveness);
  shotShaping->ShowDifference(stats.shaping - other.shaping);
  spin->ShowDifference(stats.spin - other.spin);
  meterSpeed->ShowDifference(stats.meterSpeed - other.meterSpeed);
  // The reach comes from one club's distances and wouldn't describe a whole set. The 0 makes
  // ShowDifference hide the label.
  const float farther = FindSetDefOf(single) ? 0 : ReachOf(single) - ReachOf(compare);
  avgDist->ShowDifference(farther, UnitHelper::GetRoundedDistanceAndUnitsFromYards(farther, false));
  // A trajectory is shown as words and has no difference, so the row is emptied to remove the text
  // of an earlier club.
  trajectory->ShowText("");
}

void EquipmentPutterSpecs::ShowSingleSpecs(const Entry& single) {
  const auto stats = ClubStatsOf(single);
  precision->Show(stats.precision);
  forgiveness->Show(stats.forgiveness);
  balance->Show(stats.balance);
  meterSpeed->Show(stats.meterSpeed);
}

void EquipmentPutterSpecs::ShowCompareSpecs(const Entry& single, const Entry& compare) {
  const auto stats = ClubStatsOf(single), other = ClubStatsOf(compare);
  precision->ShowBar(other.precision);
  precision->ShowDifference(stats.precision - other.precision);
  forgiveness->ShowBar(other.forgiveness);
  forgiveness->ShowDifference(stats.forgiveness - other.forgiveness);
  balance->ShowBar(other.balance);
  balance->ShowDifference(stats.balance - other.balance);
  // This row gets no new bar value, unlike the three above.
  meterSpeed->ShowDifference(stats.meterSpeed - other.meterSpeed);
}

void EquipmentClubSetSpecs::ShowSingleSpecs(const Entry&) {
  // May be null, in which case the loop below hides all the rows.
  const auto& set = *ZazUrazLogic::purchaseItem;
  const bool isForCoins = set && set->item && set->item->IsCoinItem();
  for (std::size_t i = 0; i < specItems.size(); ++i) {
    // The template fixes the number of rows. With five rows and three clubs the last two are
    // hidden; clubs beyond the last row aren't shown.
    const Item* club = set && i < set->itemSetItems.size() ? set->itemSetItems[i].item.get() : nullptr;
    specItems[i]->gameObject->SetActive(club);
    if (!club) continue;
    specItems[i]->nameLabel->SetText(club->name);
    // The label is emptied for a coin item, so that no price from an earlier set remains.
    specItems[i]->priceLabel->SetText(isForCoins ? "" : ToText(club->price, "N0"));
  }
}
