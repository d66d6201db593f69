/*
 * Turns lengths in feet or yards and speeds in miles per hour into label text for the chosen
 * measurement system. For distances, Shown() picks the value and its unit together; the number
 * functions format the value and the unit functions look up its name. As number and unit are
 * separate calls, a caller has to give both the same length and the same isPutt, or the label can
 * mix units. Nothing is cached here, so a change of the measurement option takes effect at the
 * next call.
 */
#include "play/texts/UnitHelper.h"

#include "core/strings/ZuzuStrings.h"
#include "core/terms/SwingType.h"
#include "core/util/MathHelper.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "play/shot/ShotParameters.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/session/SessionLogic.h"

using OptionsLogic::UsesStandardMeasurement;

namespace UnitHelper {
namespace {
struct Distance {
  float value;
  DistanceUnit unit;
};
// The order of the conditions matters: the shot parameters are read only once a game is known to
// exist and to be incomplete. Without such a game the answer is false, and Shown() falls back to
// yards.
bool HoldsPutter() {
  return GameLogic::HasGameSession() && !GameLogic::Game().isComplete && GameLogic::DistanceIsInFeet() &&
         SessionLogic::ActiveGameSession()->activePlayerGameSession->shotParameters->swingType == SwingType::Putt;
}

// Singular or plural follows the rounded yards, to match rounded labels: 3.6 feet are 1.2 yards
// and get YD, 6.3 feet are 2.1 yards and get YDS. In metric units isPutt has no effect.
Distance Shown(float feet, std::optional<bool> isPutt) {
  if (UsesStandardMeasurement()) {
    // value_or() evaluates HoldsPutter() even if isPutt is set; the set value still wins.
    if (isPutt.value_or(HoldsPutter())) return {feet, DistanceUnit::FT};
    const float yards = FeetToYards(feet);
    return {yards, MathHelper::RoundToTheRightInt(yards) > 1 ? DistanceUnit::YDS : DistanceUnit::YD};
  }
  const float meters = FeetToMeters(feet);
  // Lengths below one metre switch to centimetres: 2 feet are 0.6096 m and become 60.96 CM. Zero
  // stays in metres, and abs() treats negative lengths alike.
  if (std::abs(meters) < 1 && meters != 0) return {FeetToCentimeters(feet), DistanceUnit::CM};
  return {meters, DistanceUnit::METER};
}
// The cast cuts off the fraction instead of rounding: 1.99 feet are 23.88 inches and give "23".
std::string WholeInches(float feet) { return std::to_string(int(feet * 12)); }
// Shared by the swing elevation's number and unit functions, so that both switch between inches
// and feet at the same limits.
bool ShowsInches(float distanceToPin, float feet) {
  return UsesStandardMeasurement() && distanceToPin <= 200 && feet < 2;
}
}  // namespace

std::string GetUnitsFromFeet(float feet, std::optional<bool> isPutt) {
  return StringTable::GetString("unit." + NameOf(Shown(feet, isPutt).unit));
}
std::string GetUnitsFromFeetLongname(float feet, std::optional<bool> isPutt) {
  return StringTable::GetString("unit." + NameOf(Shown(feet, isPutt).unit) + ".longName");
}
std::string GetDistanceFromFeet(float feet, std::optional<bool> isPutt, std::string_view format) {
  return ToText(Shown(feet, isPutt).value, format);
}
std::string GetDistanceFromYards(float yards, std::optional<bool> isPutt, std::string_view format) {
  return GetDistanceFromFeet(YardsToFeet(yards), isPutt, format);
}
// Rounds after the unit is chosen, so a short metric length is rounded in centimetres and does not
// collapse to 0 or 1 metre.
std::string GetRoundedDistanceFromFeet(float feet, std::optional<bool> isPutt) {
  return ToText(MathHelper::RoundToTheRightInt(Shown(feet, isPutt).value), "N0");
}
std::string GetRoundedDistanceFromYards(float yards, std::optional<bool> isPutt) {
  return GetRoundedDistanceFromFeet(YardsToFeet(yards), isPutt);
}
std::string GetDistanceAndUnitsFromFeet(float feet, std::optional<bool> isPutt) {
  return GetDistanceFromFeet(feet, isPutt) + " " + GetUnitsFromFeet(feet, isPutt);
}
std::string GetDistanceAndUnitsFromYards(float yards, std::optional<bool> isPutt) {
  return GetDistanceAndUnitsFromFeet(YardsToFeet(yards), isPutt);
}
std::string GetRoundedDistanceAndUnitsFromFeet(float feet, std::optional<bool> isPutt) {
  return GetRoundedDistanceFromFeet(feet, isPutt) + " " + GetUnitsFromFeet(feet, isPutt);
}
std::string GetRoundedDistanceAndUnitsFromYards(float yards, std::optional<bool> isPutt) {
  return GetRoundedDistanceAndUnitsFromFeet(YardsToFeet(yards), isPutt);
}
std::string GetMainDistanceUnit() { return UsesStandardMeasurement() ? ZuzuStrings::YDS() : ZuzuStrings::METER(); }
// Converts straight to metres and never to centimetres, so that results stay comparable with each
// other.
float YardsInMainUnit(float yards) {
  return float(MathHelper::RoundToTheRightInt(UsesStandardMeasurement() ? yards : YardsToMeters(yards)));
}

// In metric units "240-260" becomes 219.456 and 237.744 metres, shown as "219-238" with one unit
// at the end. Passing false for isPutt keeps a putter in hand from turning the yards into feet.
std::string GetDistanceAvg(const std::string& yards) {
  if (yards.empty()) return {};
  const auto parts = Split(yards, "-");
  if (parts.size() >= 2) {
    const auto least = FromText<float>(parts[0]), most = FromText<float>(parts[1]);
    if (least && most) {
      return GetRoundedDistanceFromYards(*least, false) + "-" + GetRoundedDistanceFromYards(*most, false) + " " +
             GetMainDistanceUnit();
    }
  }
  if (const auto distance = FromText<float>(yards)) return GetRoundedDistanceAndUnitsFromYards(*distance, false);
  // Text that is not a number is not converted, so it keeps the yard unit in both systems.
  return yards + " " + ZuzuStrings::YDS();
}

std::string GetSpeedUnit() { return StringTable::GetString(UsesStandardMeasurement() ? "unit.MPH" : "unit.KPH"); }
static float ShownSpeed(float speed) { return UsesStandardMeasurement() ? speed : MilesToKilometers(speed); }
std::string GetSpeedFromMPH(float speed) { return ToText(ShownSpeed(speed), "N2"); }
int GetRoundedSpeedFromMPH(float speed) { return MathHelper::RoundToTheRightInt(ShownSpeed(speed)); }

std::string GetElevationUnits(float feet) {
  return UsesStandardMeasurement() ? ZuzuStrings::IN() : GetUnitsFromFeet(feet);
}
// Standard units give inches: 0.5 feet are 6 and keep a decimal, while 0.9 feet are 10.8 and are
// cut to "10". The negated comparison also sends NaN to "0", along with zero and negative heights.
std::string GetElevationInPuttFromFeet(float feet) {
  if (!UsesStandardMeasurement()) return GetDistanceFromFeet(feet, false, "N1");
  if (!(feet > 0)) return "0";
  return feet * 12 >= 10 ? WholeInches(feet) : ToText(feet * 12, "F1");
}
std::string GetElevationIPuttUnitFromFeet(float feet) { return GetElevationUnits(feet); }
// Passing true makes the standard fallback feet, which is the unit that
// GetElevationInSwingUnitFromFeet() then names.
std::string GetElevationInSwingFromFeet(float distanceToPin, float feet) {
  return ShowsInches(distanceToPin, feet) ? WholeInches(feet) : GetRoundedDistanceFromFeet(feet, true);
}
std::string GetElevationInSwingUnitFromFeet(float distanceToPin, float feet) {
  if (!UsesStandardMeasurement()) return GetUnitsFromFeet(feet);
  return ShowsInches(distanceToPin, feet) ? ZuzuStrings::IN() : ZuzuStrings::FT();
}
}  // namespace UnitHelper
