/*
 * Computes the ground of a hole from its plan and seeded noise, point by point and without stored
 * grids. Survey is the centre: it first measures the edges of the played ground, then those of the
 * wild ground, which depend on them, and finally the height, which depends on both. An edge is a
 * rough distance in feet, negative inside the surface and positive outside, so a maximum cuts one
 * shape out of another and a minimum joins them. SurfaceOf turns the edges into a single surface,
 * and TreeAt chooses the tree for a spot.
 */
#include "course/Land.h"

#include "course/Noise.h"

namespace localserver {

namespace {

constexpr double kNowhere = 300;  // feet to the edge of ground that a hole doesn't have
constexpr double kSeaLevel = 2;

// Distances are capped at kNowhere, so an empty list acts like a patch that is too far away to
// matter.
double NearestEdge(const std::vector<Patch>& patches, Vec2 point) {
  double nearest = kNowhere;
  for (const Patch& patch : patches) nearest = std::min(nearest, patch.DistanceOutside(point));
  return nearest;
}

// The smaller of two, with a round corner where they are nearly the same.
double SoftMin(double a, double b, double softness) {
  // With a softness of 20, the values 10 and 10 give 5, 10 and 20 give 8.75, and 10 and 30 give
  // exactly 10. The softness must be positive.
  const double overlap = std::max(softness - std::abs(a - b), 0.0) / softness;
  return std::min(a, b) - overlap * overlap * softness / 4;
}
double SoftMax(double a, double b, double softness) { return -SoftMin(-a, -b, softness); }

// Negative on the map. Beyond a corner it is the larger of the two excesses rather than the
// straight distance: 30 feet past one side and 40 past the other give 40.
double OutsideOfMap(const Plan& plan, Vec2 point) {
  return std::max({-point.x, -point.y, point.x - plan.size.x, point.y - plan.size.y});
}

}  // namespace

Surface SurfaceOf(const Spot& spot) {
  // Earlier entries lie on top of later ones.
  const std::pair<double, Surface> layers[] = {
      {spot.water, Surface::Water},  {-spot.bounds, Surface::OutOfBounds},
      {spot.green, Surface::Green},  {spot.sand, Surface::Sand},
      {spot.tee, Surface::Tee},      {spot.green - kFringeWidth, Surface::Fringe},
      {spot.path, Surface::Path},    {spot.fairway, Surface::Fairway},
      {spot.rock, Surface::Rock},    {spot.dune, Surface::Dune},
      {spot.mown, Surface::Rough},   {spot.weeds, Surface::Weeds},
      {spot.fescue, Surface::Fescue}};
  for (const auto& [edge, surface] : layers) {
    if (edge < 0) return surface;
  }
  return Surface::DeepRough;
}

Land::Land(const Plan& plan)
    : plan(plan),
      isLinks(plan.landscape == Landscape::Links),
      bunkerDepth(isLinks ? 1.7 : 1.1),
      axis(plan.line.back() - plan.line.front()),
      waterLevel(plan.sea || plan.ponds.empty() ? kSeaLevel : PondLevel()),
      path(plan, [this](Vec2 point) { return WaterEdge(point); }) {}

// All ponds of a hole have one level, a little below the lowest ground beside them.
double Land::PondLevel() const {
  double lowest = kHighest;
  for (const Patch& pond : plan.ponds) {
    for (const double end : {-1.0, -0.5, 0.0, 0.5, 1.0}) {
      // Samples the pond from end to end along its length, using the plan's profile because the
      // finished height itself depends on the water level.
      lowest = std::min(lowest, Profile(pond.centre + pond.ahead * (end * pond.radius.y)));
    }
  }
  return lowest - 2.5;
}

Spot Land::Survey(Vec2 point) const {
  Spot spot{};
  MarkPlayedGround(point, spot);
  MarkWildGround(point, spot);
  // This height doesn't include the hollow of a bunker. Whoever wants the real ground must
  // subtract Dug, as Height does here and Hole does after interpolating.
  spot.height = static_cast<float>(BuiltHeight(point, spot));
  return spot;
}

double Land::Height(Vec2 point) const {
  const Spot spot = Survey(point);
  return spot.height - Dug(spot.sand);
}

// The height that the plan gives the line, level across the hole.
double Land::Profile(Vec2 point) const {
  const int last = static_cast<int>(plan.profile.size()) - 1;
  // The share of the straight way from the first to the last point of the line, in steps of the
  // profile. With five heights, a share of 0.6 gives 2.4: step 2 and t = 0.4. Points beyond either
  // end keep the end's height. The profile needs at least one height, and the ends of the line
  // must differ.
  const double at = std::clamp(Dot(point - plan.line.front(), axis) / Dot(axis, axis), 0.0, 1.0) * last;
  const int step = static_cast<int>(at);
  const auto height = [&](int offset) { return plan.profile[std::clamp(step + offset, 0, last)]; };
  const double t = at - step, rise = height(1) - height(0);
  // A cubic through both heights whose slopes agree where two inner steps meet, so the ground has
  // no crease there. The first step has no height before it, so its slope spans one step instead
  // of two.
  const double slopeIn = (height(1) - height(-1)) / (step == 0 ? 1 : 2), slopeOut = (height(2) - height(0)) / 2;
  return height(0) + t * (slopeIn + t * (3 * rise - 2 * slopeIn - slopeOut + t * (slopeIn + slopeOut - 2 * rise)));
}

double Land::Distance(const LinePoint& place) const {
  // Beside the line only the sideways distance counts. Past an end both do: 30 feet beyond it and
  // 40 aside give 50.
  return Length(Vec2{place.aside, std::max({0.0, -place.along, place.along - plan.length})});
}

double Land::FairwayEdge(Vec2 point, const LinePoint& place) const {
  double nearest = kNowhere;
  if (std::abs(place.aside) > kNowhere) return nearest;
  // The sway fades out over the last 200 feet, so the fairway ends on the line.
  const double sway = 34 * Noise({place.along / 170, 0}, plan.seed + 3) * SmoothStep(0, 200, plan.length - place.along);
  const double waves = 30 * Noise(point * (1 / 85.0), plan.seed + 4);
  for (const auto& fairway : plan.fairways) {
    // The half width narrows to 30 feet near the end of the line. A fairway 100 feet wide has a
    // half width of 50 until 190 feet are left.
    const double half = Mix(30, fairway.width / 2, SmoothStep(20, 190, plan.length - place.along));
    const double ends = std::max(fairway.from - place.along, place.along - fairway.to);
    nearest = std::min(nearest, SoftMax(std::abs(place.aside - sway) - half, ends, 70) + waves * half / 60);
  }
  return nearest;
}

double Land::SeaEdge(Vec2 point) const {
  // Farther than kNowhere, because the sea's slope in NaturalHeight widens beyond the map. With
  // only 300 feet here, land more than 375 feet outside would start sinking towards the water on
  // holes without a sea.
  if (!plan.sea) return 10 * kNowhere;
  const double bays = 1500 * Noise(point * (1 / 1900.0), plan.seed) * SmoothStep(200, 1500, OutsideOfMap(plan, point));
  const double headland = 110 * SmoothStep(430, 130, Length(point - plan.line.front()));  // under the raised tees
  return Dot(plan.sea->shore - point, plan.sea->outward) + headland +
         70 * Layers(point * (1 / 190.0), plan.seed + 5, 3) + bays;
}

double Land::WaterEdge(Vec2 point) const { return std::min(NearestEdge(plan.ponds, point), SeaEdge(point)); }

double Land::TeeEdge(const Tee& tee, Vec2 point) const {
  if (tee.isOnGreen) return kNowhere;
  const Vec2 offset = point - tee.position;
  if (Dot(offset, offset) > kNowhere * kNowhere) return kNowhere;
  const Vec2 ahead = Unit(plan.line[1] - plan.line[0]);
  // A rectangle 23 feet wide that reaches from 18 feet behind the tee position to 8 feet ahead of
  // it, with rounded corners.
  return SoftMax(std::abs(Dot(offset, RightOf(ahead))) - 11.5, std::abs(Dot(offset, ahead) + 5) - 13, 7);
}

double Land::TeesEdge(Vec2 point) const {
  double nearest = kNowhere;
  for (const Tee& tee : plan.tees) nearest = std::min(nearest, TeeEdge(tee, point));
  return nearest;
}

void Land::MarkPlayedGround(Vec2 point, Spot& spot) const {
  const LinePoint place = Project(plan.line, point);
  const double green = plan.green.DistanceOutside(point);
  const double tee = TeesEdge(point);

  // Keeps water away from the green and the tees, and sand away from the green and the water, whatever the plan says.
  const double water = SoftMax(WaterEdge(point), 19 - std::min(green, tee), 10);
  const double sand = SoftMax(NearestEdge(plan.bunkers, point), std::max(9 - green, 14 - water), 4);
  const double fairway = FairwayEdge(point, place);
  const double around = std::min({fairway - (isLinks ? 20 : 38), green - (isLinks ? 30 : 48), tee - 13, sand - 9});
  const double walk = Distance(place) - (isLinks ? 9 : 48);

  spot.along = static_cast<float>(place.along);
  spot.aside = static_cast<float>(place.aside);
  spot.green = static_cast<float>(green);
  spot.tee = static_cast<float>(tee);
  spot.water = static_cast<float>(water);
  spot.sand = static_cast<float>(sand);
  spot.fairway = static_cast<float>(SoftMax(fairway, std::max(5 - sand, 11 - water), 10));
  spot.mown = static_cast<float>(SoftMin(around, walk, 20) + 14 * Noise(point * (1 / 37.0), plan.seed + 7));
  spot.path = static_cast<float>(std::max(path.Edge(place), 4 - sand));
  // Play ends 250 feet from the line or 12 feet before the edge of the map, whichever comes first.
  spot.bounds = static_cast<float>(std::max(Distance(place) - 250, OutsideOfMap(plan, point) + 12));
}

void Land::MarkWildGround(Vec2 point, Spot& spot) const {
  // Random patches of about this size. The lower the threshold, the more of the land they cover.
  const auto patches = [&](double size, double threshold, std::uint32_t seed) {
    // Multiplying by the size turns noise into approximate feet. With size 110 and threshold 0.02,
    // a noise of 0.3 gives about -31, well inside a patch.
    return (threshold - Layers(point * (1 / size), plan.seed + seed, 2)) * size;
  };
  // Positive within 5 feet of mown ground or the path, which keeps fescue, weeds and blowouts off
  // them.
  const double keptClear = std::max(5 - spot.mown, 5 - spot.path), outside = OutsideOfMap(plan, point);
  const double beach = SeaEdge(point) - 42;
  const double blowouts = isLinks ? std::max(patches(120, 0.25, 10), keptClear + 12) : kNowhere;
  const double waste =
      std::min({NearestEdge(plan.wastes, point), beach, blowouts}) + 22 * Noise(point * (1 / 28.0), 12);
  spot.dune =
      static_cast<float>(std::max(waste + 7 * Noise(point * (1 / 9.0), 11), 13.0 - std::min(spot.green, spot.tee)));
  spot.rock = static_cast<float>(std::max(NearestEdge(plan.rocks, point), 6.0 - spot.fairway));
  spot.fescue = static_cast<float>(isLinks ? -spot.mown : std::max(patches(110, 0.02, 12), keptClear));
  spot.weeds = static_cast<float>(std::max(patches(isLinks ? 75 : 45, isLinks ? 0.15 : 0.24, 14), keptClear + 10));

  const double distance = Distance({spot.along, spot.aside});
  // Trees start closer to the line near the tee: with woodsAside at 100, the base distance grows
  // from 62 feet to 100 over the first 420 feet.
  const double treeLine = plan.woodsAside * Mix(0.62, 1, SmoothStep(0, 420, spot.along)) + patches(150, 0, 16) * 0.8;
  // The large subtraction suppresses meadows on the map and up to 100 feet around it. It fades out
  // at 500 feet.
  const double meadows = -patches(900, isLinks ? -0.25 : 0.1, 18) * 0.4 - 300 * SmoothStep(500, 100, outside);
  const double woods =
      isLinks ? std::max({meadows, 700 - outside, 500 - beach}) : std::max(treeLine - distance, meadows);
  // The golfer is always lit by the sun, so no tree throws its shadow on a tee.
  const double shadesTee = 48 - TeesEdge(point + DirectionOf(Radians(plan.sunHeading)) * 62);
  // The largest value wins, so a single nearby obstacle is enough to prevent a tree: 26 feet from
  // the fairway, 52 from the green, 34 from a tee, 20 from water or sand, 10 from the path.
  spot.woods = static_cast<float>(std::max({woods, shadesTee, 26.0 - spot.fairway, 52.0 - spot.green, 34.0 - spot.tee,
                                            20.0 - std::min(spot.water, spot.sand), 10.0 - spot.path}));
}

// The hole lies in a valley of its own, so that its sides show from everywhere. Beyond the map the land rises to hills.
double Land::NaturalHeight(Vec2 point, const Spot& spot) const {
  const double distance = Distance({spot.along, spot.aside}), outside = OutsideOfMap(plan, point);
  const double rim = (isLinks ? 22 : 40) + (isLinks ? 20 : 36) * Noise(point * (1 / 260.0), plan.seed + 20);
  double height = Mix(Profile(point), rim, SmoothStep(45, 330, distance));
  height += Noise(point * (1 / 105.0), plan.seed + 21) * Mix(3.5, 9, SmoothStep(0, 60, spot.fairway)) *
            SmoothStep(60, 260, std::abs(spot.along) + distance);
  height += Noise(point * (1 / 31.0), plan.seed + 22) * Mix(isLinks ? 1.5 : 0.6, 2.4, SmoothStep(0, 30, spot.fairway));
  if (isLinks) {
    const double dunes = SmoothStep(-0.3, 0.45, Layers(point * (1 / 95.0), plan.seed + 23, 3));
    height += 24 * dunes * SmoothStep(30, 135, distance) * SmoothStep(-15, 45, spot.mown);
  }
  // Keeps this height below kHighest, above which the height files can't tell heights apart. The
  // hills are added afterwards, since they lie beyond the map.
  height = SoftMax(SoftMin(height, kHighest - 1.5, 10), 4, 3);
  if (outside > 0) {
    const double hills = 0.45 + Layers(point * (1 / 1700.0), plan.seed + 26, 4);
    height += (isLinks ? 110 : 430) * std::max(hills, 0.0) * SmoothStep(0, 3400, outside);
  }
  for (const Patch& pond : plan.ponds) {
    // The bank scales with the pond's smaller radius, but within limits: a radius of 40 would give
    // 64 and is raised to 70.
    const double reach = std::clamp(1.6 * std::min(pond.radius.x, pond.radius.y), 70.0, 280.0);
    height = Mix(waterLevel + 1.2, height, SmoothStep(-0.1 * reach, reach, pond.DistanceOutside(point)));
  }
  return Mix(waterLevel + 0.8, height, SmoothStep(5, 150 + 0.4 * std::max(outside, 0.0), SeaEdge(point)));
}

// Tees and the green are raised, and bunkers lean towards the player, who wants to see their sand.
double Land::BuiltHeight(Vec2 point, const Spot& spot) const {
  double height = NaturalHeight(point, spot);
  if (spot.green < 45) {
    const Vec2 ahead = Unit(plan.line.back() - plan.line[plan.line.size() - 2]);
    const double surface = plan.profile.back() + 1.5 + plan.tilt * Dot(point - plan.green.centre, ahead) +
                           0.75 * Noise(point * (1 / 33.0), plan.seed + 30);
    // The green's own plane holds up to the outer edge of the fringe and blends into the land by
    // 45 feet.
    height = Mix(surface, height, SmoothStep(kFringeWidth, 45, spot.green));
  }
  if (spot.sand < 26) {
    double lean = 0;
    for (const Patch& bunker : plan.bunkers) {
      const double reach = std::max(bunker.radius.x, bunker.radius.y);
      const double back = Dot(point - bunker.centre, Unit(axis)) / (reach + 8);
      lean +=
          (0.7 + (1.2 + 0.09 * reach) * std::clamp(back, -0.7, 1.2)) * SmoothStep(24, 0, bunker.DistanceOutside(point));
    }
    height += lean * SmoothStep(3, 16, spot.green) * SmoothStep(26, 18, spot.sand);
  }
  if (spot.tee < 22) {
    for (const Tee& tee : plan.tees) {
      const double level = std::round((Profile(tee.position) + 1.5) / kHeightStep) * kHeightStep;
      // Applied after the green and the bunkers, so that neither tilts a tee.
      height = Mix(level, height, SmoothStep(2, 22, TeeEdge(tee, point)));
    }
  }
  // Must come last: wherever the water edge is 0 or less, the result is exactly the water level,
  // whatever was built before.
  return Mix(waterLevel, height, SmoothStep(0, 11, spot.water));
}

Tree Land::TreeAt(Vec2 point, const Spot& spot) const {
  // The seed depends only on the whole foot of the position and the plan, so a spot gets the same
  // tree in whatever order trees are requested.
  Dice dice(static_cast<std::uint32_t>(Hash(static_cast<int>(point.x), static_cast<int>(point.y), plan.seed) * 1e9));
  // Slow noise makes groves of one kind, and the roll mixes in some of the other.
  const bool isConifer = Noise(point * (1 / 210.0), plan.seed + 40) + dice.Roll(-0.3, 0.3) > 0.04;
  const bool isRare = dice.Roll() < 0.24;
  const Species leafy = isRare ? Species::Birch : Species::Oak, conifer = isRare ? Species::Pine : Species::Spruce;
  const Species species = isLinks ? Species::Pine : isConifer ? conifer : leafy;
  // Young trees grow only near the edge of the woods. A young leafy one is about 14 to 26 feet
  // high, a full-grown conifer 42 to 77.
  const bool isYoung = spot.woods > -30 && dice.Roll() < 0.35;
  const double height = (isYoung ? dice.Roll(0.3, 0.55) : dice.Roll(0.7, 1.28)) * (isLinks ? 36 : isConifer ? 60 : 47);
  return {point, height, height * CrownRadius(species), species};
}

}  // namespace localserver
