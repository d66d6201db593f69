/*
 * Turns a wish for a certain outcome into a flight of the given strike. Both public functions
 * choose a point on the map and hand it to FlyTo, whose last argument is true just for a shot into
 * the cup. An empty result means that no point was chosen.
 */
#include "play/OrderedShot.h"

#include <cstdlib>

#include "play/RangeTargets.h"

namespace localserver {

// The point nearest to `near` that lies well inside a patch of the surface.
static std::optional<Vec2> FindPlaceOn(const Hole& hole, const std::string& surfaceId, Vec2 near) {
  constexpr double kSpacing = 5, kMargin = 2;
  const auto isOn = [&](Vec2 point) { return SurfaceId(hole.SurfaceAt(point)) == surfaceId; };
  std::optional<Vec2> best;
  for (double y = kSpacing; y < hole.size.y; y += kSpacing) {
    for (double x = kSpacing; x < hole.size.x; x += kSpacing) {
      if (best && Length(Vec2{x, y} - near) >= Length(*best - near)) continue;
      // Two diagonal neighbours, 2 away on both axes, must match as well, so a lone matching point
      // at a border isn't enough.
      if (isOn({x, y}) && isOn({x - kMargin, y - kMargin}) && isOn({x + kMargin, y + kMargin})) best = Vec2{x, y};
    }
  }
  return best;
}

std::optional<Flight> FlyAsOrdered(const std::filesystem::path& data, const Fields& order, const Hole& hole,
                                   const Strike& strike, Vec2 pin) {
  if (const std::string target = Find(order, "target"); !target.empty()) {
    const auto place = PlaceInTarget(data, hole, target, std::atoi(Find(order, "ring").c_str()));
    return place ? std::optional(FlyTo(hole, strike, *place, false)) : std::nullopt;
  }
  if (Find(order, "end") == "cup") return FlyTo(hole, strike, pin, true);
  if (Find(order, "end") == "off") return FlyTo(hole, strike, {-20, strike.from.y - 200}, false);
  if (const std::string feet = Find(order, "feet"); !feet.empty()) {
    // With feet=12 the target is 12 from the pin, on the line back to the player.
    return FlyTo(hole, strike, pin + Unit(OnMap(strike.from) - pin) * std::atof(feet.c_str()), false);
  }
  // The strike is first flown unchanged, and the matching place nearest to where it would end
  // becomes the target.
  const auto place = FindPlaceOn(hole, Find(order, "surface"), OnMap(Fly(hole, strike, {}).End()));
  return place ? std::optional(FlyTo(hole, strike, *place, false)) : std::nullopt;
}

std::optional<Flight> FlyAsForced(const Swing& swing, const Hole& hole, const Strike& strike, Vec2 pin) {
  if (swing.region == "Cheat") return FlyTo(hole, strike, pin, true);
  if (swing.region == "CheatAim") return FlyTo(hole, strike, OnMap(swing.aim), false);
  if (swing.region != "CheatFlag") return {};
  constexpr double kBesidePin = 1;  // foot, towards the player
  Flight flight = FlyTo(hole, strike, pin + Unit(OnMap(strike.from) - pin) * kBesidePin, false);
  // Goes in before the last event, so the flight still closes with the same one. The list must not
  // be empty here.
  flight.events.insert(flight.events.end() - 1, {flight.path.back().frame, "collision", kFlagstickSound});
  return flight;
}

}  // namespace localserver
