/*
 * Plants the trees of a hole when it is constructed, but leaves the costly grids of its ground
 * until a height or surface is first asked for. The grids are sampled from the land, and later
 * queries interpolate in them.
 */
#include "course/Hole.h"

#include <stdexcept>

#include "course/Noise.h"

namespace localserver {

Hole::Hole(const pugi::xml_node& node) : Plan(node) { PlantTrees(); }

void Hole::PlantTrees() {
  constexpr double kSpacing = 27;
  std::ranges::copy_if(landmarks, std::back_inserter(trees), [&](const Tree& tree) { return IsInside(tree.position); });
  if (landscape == Landscape::Links) return;
  Dice dice(seed);
  for (double y = 0; y < size.y; y += kSpacing) {
    for (double x = 0; x < size.x; x += kSpacing) {
      const Vec2 position = Vec2{x, y} + Vec2{dice.Roll(), dice.Roll()} * (0.85 * kSpacing);
      // The woods thin out towards their edge.
      const Spot spot = land.Survey(position);
      // A spot whose woods value is below -14 gets a tree, one at 0 or above gets none, and the
      // chance falls in between.
      if (spot.woods < dice.Roll(-14, 0)) trees.push_back(land.TreeAt(position, spot));
    }
  }
}

void Hole::LayGround() const {
  constexpr double kCell = 3;
  // The relief is read from the spots, so they must be filled first. Nothing in here may call
  // Height or SpotAt: they would enter call_once again and never return.
  std::call_once(laying, [this] {
    const Vec2 margin{kMargin, kMargin}, from = Vec2{} - margin, to = size + margin;
    ground.spots = {from, to, kCell, [this](Vec2 point) { return land.Survey(point); }};
    ground.relief = {from, to, kCell, [this](Vec2 point) {
                       return ground.spots.At(point, [](const Spot& spot) { return Relief{spot.height, spot.sand}; });
                     }};
    // Stored last, so a thread that sees true also sees both finished grids.
    isLaid.store(true, std::memory_order_release);
  });
}

bool Hole::IsInside(Vec2 point) const { return point.x >= 0 && point.y >= 0 && point.x < size.x && point.y < size.y; }

Vec3 Hole::Normal(Vec2 point) const {
  constexpr double d = 1.5;
  // Ground that rises by 0.3 feet over these 3 feet of x gives (-0.3, 0, 3) before scaling, which
  // leans away from the slope.
  return Unit(Vec3{Height({point.x - d, point.y}) - Height({point.x + d, point.y}),
                   Height({point.x, point.y - d}) - Height({point.x, point.y + d}), 2 * d});
}

double Hole::DistanceOutside(Surface surface, Vec2 point) const {
  const Spot spot = SpotAt(point);
  switch (surface) {
    case Surface::Water: return spot.water;
    case Surface::Sand: return spot.sand;
    case Surface::Tee: return spot.tee;
    case Surface::Fairway: return spot.fairway;
    case Surface::Green: return spot.green;
    default: throw std::invalid_argument("the edge of this surface isn't measured");
  }
}

Vec3 Hole::PlaceOf(const Tee& tee) const {
  constexpr double kDeck = 0.5;
  return AtHeight(tee.position, land.Height(tee.position) + (tee.isFloating ? kDeck : 0));
}

}  // namespace localserver
