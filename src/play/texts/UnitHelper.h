#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/data/Enumeration.h"
#include "engine/object/Transform.h"

// Distances and speeds as labels show them, in the units that the player chose. Servers and courses count in feet and
// miles per hour. The number and its unit are always decided together.
namespace UnitHelper {
ENUM(DistanceUnit, FT, YD, YDS, METER, CM)

// Some factors differ from the exact ones in their last digits: the servers use the same.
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

// A putt's distance is in feet, any other in yards. Unless `isPutt` says it, the club in hand decides while a game is
// being played: what isn't about that stroke has to say it.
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
float YardsInMainUnit(float yards);                    // rounded: distances are compared as they are read
std::string GetDistanceAvg(const std::string& yards);  // "240-260" of the catalogue, with its unit

std::string GetSpeedUnit();
std::string GetSpeedFromMPH(float speed);
int GetRoundedSpeedFromMPH(float speed);

// How much higher or lower the hole is, without the sign.
std::string GetElevationUnits(float feet);
std::string GetElevationInPuttFromFeet(float feet);
std::string GetElevationIPuttUnitFromFeet(float feet);
std::string GetElevationInSwingFromFeet(float distanceToPin, float feet);
std::string GetElevationInSwingUnitFromFeet(float distanceToPin, float feet);
}  // namespace UnitHelper
