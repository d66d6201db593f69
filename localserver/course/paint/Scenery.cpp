/*
 * Furnishes a hole for painting and answers what the ground is like at a point, how it slopes and
 * how much sun it gets. The constructor's order matters: the far grids give the heights on which
 * things are placed, placing them decides which models are grown, and the shadows are cast from
 * the finished models. FarShare is 0 on the map, and times Hole::kMargin it is the distance from
 * it in feet. Within that margin the hole's own land blends into the coarse far grid.
 */
#include "course/paint/Scenery.h"

#include "course/Noise.h"

namespace localserver {

namespace {

constexpr double kFarLand = 4200;      // feet beyond the map
constexpr double kShadowsReach = 200;  // the same
constexpr int kVariants = 3;           // of each species

// Calls `action` with a random point in each square of a grid.
template <typename Action>
void Scatter(Vec2 from, Vec2 to, double spacing, Dice& dice, const Action& action) {
  for (double y = from.y; y < to.y; y += spacing) {
    for (double x = from.x; x < to.x; x += spacing) action(Vec2{x, y} + Vec2{dice.Roll(), dice.Roll()} * spacing);
  }
}

}  // namespace

Scenery::Scenery(const Hole& hole, int pictureWidth)
    : hole(hole), weather(hole), detail(std::clamp(std::pow(1.0 * pictureWidth / kWidthOfFullDetail, 2), 0.05, 1.0)) {
  const Vec2 reach{kFarLand, kFarLand}, from = Vec2{} - reach, to = hole.size + reach;
  const double cell = 24 / std::sqrt(detail);
  farSpots = {from, to, cell, [&](Vec2 point) { return hole.land.Survey(point); }};
  // Reads farSpots, so it has to be filled second.
  farHeights = {from, to, cell,
                [&](Vec2 point) { return farSpots.At(point, [](const Spot& spot) { return spot.height; }); }};
  // Only reads the heights, to find the highest. Rays that rise above the ceiling can't meet the
  // ground any more.
  farHeights.Change({}, 3 * kFarLand, [&](float height) { ceiling = std::max<double>({ceiling, height, kHighest}); });

  for (const Tree& tree : hole.trees) Place(tree);
  for (const Tree& landmark : hole.landmarks) {
    if (!hole.IsInside(landmark.position)) Place(landmark);
  }
  // Place seeds its dice with the number of things already standing, so changing the order of
  // these calls changes how the later ones look.
  PlantFarWoods();
  PlantUndergrowth();
  SetStakes();
  // Place has added an empty model for each kind in use. Here each gets its own index, so that
  // every call fills a different one.
  std::vector<std::pair<const std::pair<Species, int>, Model>*> wanted;
  for (auto& entry : models) wanted.push_back(&entry);
  ForRows(static_cast<int>(wanted.size()), [&](int i) {
    auto& [kind, model] = *wanted[i];
    // The seeds stay distinct only while there are at most 10 variants.
    model = GrowModel(kind.first, static_cast<std::uint32_t>(kind.first) * 10 + kind.second, weather, detail);
  });
  CastShadows();
}

void Scenery::Place(const Tree& tree) {
  Dice dice(static_cast<std::uint32_t>(standing.size()));
  const int variant = static_cast<int>(dice.Roll() * kVariants);
  Color tint = Color{1, 1, 1} * dice.Roll(0.82, 1.18);
  if (tree.species == Species::Oak || tree.species == Species::Birch) {
    const bool hasTurned = dice.Roll() < hole.autumn;
    // The product of two rolls is 0.25 on average, so most turned trees stay near the first
    // colour.
    tint = tint * (hasTurned ? Mix(Color{3.3, 1.3, 0.7}, Color{3.6, 0.62, 0.6}, dice.Roll() * dice.Roll())
                             : Mix(Color{0.75, 0.95, 1.2}, Color{1.35, 1.1, 0.9}, dice.Roll()));
  }
  standing.push_back(
      {&models[{tree.species, variant}], AtHeight(tree.position, Height(tree.position)), tree.height, tint});
}

// The farther away, the fewer and larger the trees.
void Scenery::PlantFarWoods() {
  struct Belt {
    double from, to, spacing, size;
  };
  Dice dice(hole.seed + 1);
  for (const Belt belt : {Belt{0, 600, 31, 1}, {600, 1900, 42, 1.15}, {1900, kFarLand, 62, 1.4}}) {
    // Small pictures get only the nearest belt.
    if (belt.from > 0 && detail < 0.1) break;
    const Vec2 reach{belt.to, belt.to};
    Scatter(Vec2{} - reach, hole.size + reach, belt.spacing, dice, [&](Vec2 point) {
      // Scatter covers the whole rectangle, so points on the map or in a nearer belt are dropped
      // here.
      if (FarShare(point) * Hole::kMargin <= belt.from) return;
      const Spot spot = SpotAt(point);
      // Distances in a Spot are negative inside the area, so this leaves only the woods.
      if (spot.woods > 0) return;
      Tree tree = hole.land.TreeAt(point, spot);
      tree.height *= belt.size;
      Place(tree);
    });
  }
}

// Shrubs stand only in weeds and boulders only on rock, so that the picture shows what the ball lies on. In playable
// areas shrubs are low.
void Scenery::PlantUndergrowth() {
  constexpr double kBeyond = 500;
  const bool isLinks = hole.landscape == Landscape::Links;
  Dice dice(hole.seed + 2);
  const Vec2 reach{kBeyond, kBeyond};
  Scatter(Vec2{} - reach, hole.size + reach, detail < 0.1 ? 14 : 6, dice, [&](Vec2 point) {
    Spot spot = SpotAt(point);
    if (spot.rock < -1 && spot.water > -12 && spot.path > 4) {
      return Place({point, dice.Roll(1.5, 3) + 3 * dice.Roll() * SmoothStep(0, -12, spot.rock), 0, Species::Boulder});
    }
    const bool isPlayed = spot.bounds < 0 && hole.IsInside(point);
    // Lets SurfaceOf tell weeds out of bounds too. isPlayed needs the real value and so is found
    // first.
    spot.bounds = -1;
    if (spot.weeds > -1 || spot.woods < -50 || spot.water < 5 || SurfaceOf(spot) != Surface::Weeds) return;
    const double height = isPlayed ? dice.Roll(1.3, 2.2) : dice.Roll(1.8, 3) + 2.5 * SmoothStep(0, -10, spot.weeds);
    Place({point, height, 0, isLinks ? Species::Gorse : Species::Bush});
    // Marks the shrub that Place has just added, so nothing may come between the two.
    standing.back().isUnderfoot = isPlayed;
  });
}

void Scenery::SetStakes() {
  constexpr double kApart = 36;
  const auto isOut = [&](Vec2 point) { return hole.SpotAt(point).bounds > 0; };
  for (double y = 0; y < hole.size.y; y += kApart) {
    for (double x = 0; x < hole.size.x; ++x) {
      // Walks each row foot by foot and sets a stake where the boundary is crossed, except in
      // water.
      if (isOut({x, y}) != isOut({x + 1, y}) && hole.SpotAt({x, y}).water > 0) Place({{x, y}, 3.5, 0, Species::Stake});
    }
  }
}

// Follows the sun's ray down to height 0, so that all points on one ray share a place. With a sun
// of {0.6, 0, 0.8} a point 8 feet up moves by 6 feet. The sun must be above the horizon.
Vec2 Scenery::UnderSun(Vec3 point) const { return OnMap(point) - OnMap(weather.sun) * (point.z / weather.sun.z); }

// Stores, for each ray of the sun, the height of the highest thing that stops it. Whatever lies
// lower on the same ray is in shadow.
void Scenery::CastShadows() {
  const double cell = 0.9 / std::sqrt(detail);
  const Vec2 reach{kShadowsReach + 120, kShadowsReach + 120};
  shadows = {Vec2{} - reach, hole.size + reach, cell};
  const auto isNear = [&](const Upright& one) { return FarShare(OnMap(one.foot)) * Hole::kMargin < kShadowsReach; };
  for (const Upright& one : standing) {
    if (!isNear(one) || !one.model->hasShadow) continue;
    const auto cast = [&](const Dab& dab, double radius) {
      const Vec3 point = one.foot + dab.centre * one.height;
      shadows.Change(UnderSun(point), radius,
                     [&](float& height) { height = std::max(height, static_cast<float>(point.z)); });
    };
    const Model& model = *one.model;
    for (const Dab& dab : model.frame) {
      if (dab.width * one.height < 0.25) break;
      // A radius of at least 0.7 cells keeps thin limbs from slipping between the cells.
      cast(dab, std::max(dab.width * one.height, 0.7 * cell));
    }
    for (const Dab& dab : model.cores) cast(dab, 1.3 * dab.width * one.height);
    // Fewer leaves are cast, each as large as a cell, to cover about as much. Leaves of 0.3 feet
    // with cells of 0.9 give 0.8 / 9, so 9% of them are enough. They are in random order, so the
    // first ones stand for the whole crown.
    const double share = std::min(1.0, 0.8 * std::pow(model.leafSize * one.height / cell, 2));
    const auto count = static_cast<std::size_t>(share * static_cast<double>(model.leaves.size()));
    for (std::size_t i = 0; i < count; ++i) cast(model.leaves[i], cell);
  }
  // Samples the shadows just outside of each crown, on the side of the sun, to find how high the neighbours' shadows
  // reach.
  for (Upright& one : standing) {
    one.shadeUpTo = isNear(one) ? 0 : one.height > 20 ? 0.35 : 0;
    if (!isNear(one)) continue;
    for (double share = 0.1; share < 0.8; share += 0.1) {
      const Vec3 point = one.foot + Vec3{0, 0, share * one.height};
      // What stops the ray must be this high to count, or the crown's own shadow would be taken
      // for a neighbour's.
      const double clear = point.z + (one.model->radius * one.height + 2) * 0.75;
      if (shadows.At(UnderSun(point)) > clear) one.shadeUpTo += 0.1;
    }
  }
}

Spot Scenery::SpotAt(Vec2 point) const {
  const double far = FarShare(point);
  if (far <= 0) return hole.SpotAt(point);
  return far >= 1 ? farSpots.At(point) : Spot::Blend(hole.SpotAt(point), farSpots.At(point), static_cast<float>(far));
}

Vec2 Scenery::Slope(Vec2 point, const Spot& spot) const {
  // Short steps near the edge of the sand keep its lip sharp. Off the map 12 feet to both sides
  // span one cell of the far grid at full detail.
  const double step = FarShare(point) > 0 ? 12 : Mix(0.4, 1.5, SmoothStep(1, 4, std::abs(spot.sand)));
  const auto rise = [&](Vec2 way) { return (Height(point + way) - Height(point - way)) / (2 * step); };
  return {rise({step, 0}), rise({0, step})};
}

double Scenery::Sunshine(Vec3 point, const Spot& spot) const {
  const double beyond = SmoothStep(0.6 * kShadowsReach, kShadowsReach, FarShare(OnMap(point)) * Hole::kMargin);
  const double guessed = SmoothStep(-15, 15, spot.woods);
  // Nothing farther out has cast a shadow into the field, so only the guess from the woods is left
  // there.
  if (beyond >= 1) return guessed;

  // The 0.4 feet keep low things and the coarse cells from darkening the ground right beneath
  // them.
  const auto isLit = [&](float stopped) { return stopped < point.z + 0.4 ? 1.0F : 0.0F; };
  const Vec2 under = UnderSun(point);
  double sunshine = (shadows.At(under + Vec2{0.4, 0.3}, isLit) + shadows.At(under - Vec2{0.4, 0.3}, isLit)) / 2;
  if (spot.sand < 1) {
    // The lip of a bunker is too small for the field of shadows.
    double lip = -1;
    for (const double step : {0.7, 1.6, 3.0}) {
      // Positive where the ground rises above a ray that climbs at 0.62 of the sun's height, which
      // lengthens the shadow. With sun.z at 0.5, ground 0.6 higher at a step of 1.6 gives 0.6 -
      // 0.496 = 0.104, which is full shade.
      lip = std::max(lip, Height(OnMap(point + weather.sun * step)) - point.z - 0.62 * weather.sun.z * step);
    }
    sunshine *= SmoothStep(0.08, -0.08, lip);
  }
  return Mix(sunshine, guessed, beyond);
}

}  // namespace localserver
