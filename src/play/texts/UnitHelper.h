#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/data/Enumeration.h"
#include "engine/object/Transform.h"

// Formats distances and speeds for labels, in the units that the player has chosen. Servers and courses use feet and
// miles per hour.
namespace UnitHelper {
ENUM(DistanceUnit, FT, YD, YDS, METER, CM)

// Some factors are slightly inexact, because they have to be the same as the server's.
constexpr float FeetToYards(float feet) { return feet / 3; }
constexpr float YardsToFeet(float yards) { return yards * 3; }
constexpr float YardsToMeters(float yards) { return yards * 0.9144F; }
constexpr float YardsToCentimeters(float yards) { return yards * 91.44F; }
constexpr float MetersToYards(float meters) { return meters * 1.0936133F; }
constexpr float FeetToMeters(float feet) { return feet * 0.3048F; }
constexpr float FeetToCentimeters(float feet) { return feet * 30.48F; }
constexpr float InchesToFeet(float inches) { return inches * 0.083333F; }
constexpr float MilesToKilometers(float miles) { return miles * 1.609344F; }
constexpr float KilometersToMiles(float kilometers) { return kilometers * 0.6213712F; }
constexpr float MetersPerSecondToMPH(float speed) { return speed * 2.23694F; }

// Distances of putts are in feet, all others in yards. If `isPutt` is null, the current club decides, so pass `isPutt`
// unless the distance is about the current shot.
std::string GetUnitsFromFeet(float feet, std::optional<bool> isPutt = {});
std::string GetUnitsFromFeetLongname(float feet, std::optional<bool> isPutt = {});
std::string GetDistanceFromFeet(float feet, std::optional<bool> isPutt = {}, std::string_view format = "N2");
std::string GetDistanceFromYards(float yards, std::optional<bool> isPutt = {}, std::string_view format = "N2");
std::string GetRoundedDistanceFromFeet(float feet, std::optional<bool> isPutt = {});
std::string GetRoundedDistanceFromYards(float yards, std::optional<bool> isPutt = {});
std::string GetDistanceAndUnitsFromFeet(float feet, std::optional<bool> isPutt = {});
std::string GetDistanceAndUnitsFromYards(float yards, std::optional<bool> isPutt = {});
std::string GetRoundedDistanceAndUnitsFromFeet(float feet, std::optional<bool> isPutt = {});
std::string GetRoundedDistanceAndUnitsFromYards(float yards, std::optional<bool> isPutt = {});
std::string GetMainDistanceUnit();
float YardsInMainUnit(float yards);                    // rounded as displayed, for comparisons
std::string GetDistanceAvg(const std::string& yards);  // converts a range such as "240-260", and adds the unit

std::string GetSpeedUnit();
std::string GetSpeedFromMPH(float speed);
int GetRoundedSpeedFromMPH(float speed);

// The difference in height to the hole, without a sign.
std::string GetElevationUnits(float feet);
std::string GetElevationInPuttFromFeet(float feet);
std::string GetElevationIPuttUnitFromFeet(float feet);
std::string GetElevationInSwingFromFeet(float distanceToPin, float feet);
std::string GetElevationInSwingUnitFromFeet(float distanceToPin, float feet);
}  // namespace UnitHelper
