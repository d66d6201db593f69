#include <optional>

#include "course/Noise.h"
#include "course/paint/Canvas.h"
#include "course/paint/Turf.h"

namespace localserver {

namespace {

constexpr double kFarthest = 15000;
constexpr double kThroughLeaves = 0.12;  // the share of the sun that is left in a shadow

// Paints a column from the bottom up. No ray can meet the ground nearer than the ray below it, so each one starts where
// the last one ended and needs only a step or two.
class GroundColumn {
 public:
  GroundColumn(Canvas& canvas, int x) : canvas(canvas), scenery(canvas.scenery), eye(canvas.projection.eye), x(x) {}

  void Paint() {
    bool isSky = false;
    for (int y = canvas.height - 1; y >= 0; --y) {
      const Vec3 ray = canvas.projection.Through(x + 0.5, y + 0.5);
      overCrest = 1;
      const auto depth = isSky ? std::nullopt : Trace(ray);
      const bool isBeyondCrest = !isSky && lastDepth > 0 && (!depth || *depth > 1.12 * lastDepth);
      if (depth) {
        PaintPoint(y, ray, *depth);
      } else {
        canvas.At(x, y).color = scenery.weather.Sky(Unit(ray));
        isSky = true;
      }
      if (isBeyondCrest) SoftenCrest(y);
    }
    canvas.blades[x].shrink_to_fit();
  }

 private:
  double Clearance(Vec3 ray, double depth) const {
    const Vec3 point = eye + ray * depth;
    return point.z - scenery.Height(OnMap(point));
  }

  std::optional<double> Trace(Vec3 ray) {
    constexpr double kSteepest = 0.5;
    const double pace = Length(OnMap(ray));
    double depth = canvas.isMap ? eye.z - scenery.ceiling : std::max(lastReach / pace, 0.5);
    double above = Clearance(ray, depth);
    while (above < 0 && depth > 0.5) above = Clearance(ray, depth *= 0.98);
    const double shortest = canvas.isMap ? 1e-5 : 0.004, closing = std::max(kSteepest * pace - ray.z, 0.05);
    while (canvas.isMap || (depth < kFarthest && (ray.z < 0 || eye.z + ray.z * depth < scenery.ceiling))) {
      overCrest = std::min(overCrest, above * canvas.projection.focal / depth);
      const double next = depth + std::max(above / closing, shortest * depth), nextAbove = Clearance(ray, next);
      if (nextAbove <= 0) return Mix(depth, next, std::max(above, 0.0) / (std::max(above, 0.0) - nextAbove + 1e-12));
      depth = next;
      above = nextAbove;
    }
    return std::nullopt;
  }

  void PaintPoint(int y, Vec3 ray, double depth) {
    const Vec3 point = eye + ray * depth;
    const Vec2 position = OnMap(point);
    const Spot spot = scenery.SpotAt(position);
    const double width = depth / canvas.projection.focal;
    const double length = std::clamp(Length(position - lastPosition), width, 40 * width);
    const Turf turf = TurfAt(scenery.hole, {position, spot, lastDepth > 0 ? lastSpot : spot, width, length});

    const double haze = canvas.Haze(depth);
    const double mirror = turf.water > 0 ? turf.water * Reflectance(ray) : 0;
    // Blades too small to be drawn one by one are painted as grain.
    const double blades = turf.blades * canvas.projection.up.z / width;
    const double grain = 1 + (Hash(x, y, 5) - 0.5) * std::min(0.05 + 0.2 * blades, 0.3) * (1 - turf.water);
    const Color color = Mix(turf.color * Light(point, spot) * (grain * (1 - mirror)), scenery.weather.haze, haze);
    canvas.At(x, y) = {color, static_cast<float>(depth), static_cast<float>(mirror * (1 - haze))};
    if (blades > 1.2) {
      const double tufts = turf.blades > 0.3 ? 1 + 1.3 * Noise(position * 0.8, 9) : 1;
      Sow(y, color, static_cast<float>(blades * tufts));
    }

    lastDepth = depth;
    lastReach = Length(position - OnMap(eye));
    lastPosition = position;
    lastSpot = spot;
  }

  // The longer the blades, the fewer of them cover the ground.
  void Sow(int y, Color color, float height) {
    constexpr double kLayers = 1.9;  // of blades over each pixel
    if (height > 0 && Hash(x, y, 3) * height * WidthOfBlade(height) < kLayers) {
      canvas.blades[x].push_back({y, color, height});
    }
  }

  // Slopes are lit as if they were steeper, or the gentle ones of a fairway wouldn't show.
  Color Light(Vec3 point, const Spot& spot) const {
    const Weather& weather = scenery.weather;
    const Vec2 slope = scenery.Slope(OnMap(point), spot);
    const double emphasis = (spot.sand < 0 ? 1.8 : 2.5) / (1 + 3.5 * Length(slope));
    const Vec3 normal = Unit(AtHeight(slope * -emphasis, 1));
    const double sun = std::max(Dot(normal, weather.sun), 0.0) * Mix(kThroughLeaves, 1, scenery.Sunshine(point, spot));
    const double sky = (0.6 + 0.4 * normal.z) * Mix(1, 0.9, SmoothStep(10, -30, spot.woods));
    const Color fromSand = spot.sand < 0 ? Color{0.13, 0.08, 0} : Color{};
    return weather.sunlight * sun + weather.skylight * sky + fromSand;
  }

  // Waves show the water's own colour even at a flat angle.
  double Reflectance(Vec3 ray) const {
    const double flat = 1 - std::abs(Unit(ray).z);
    return scenery.hole.sea ? 0.05 + 0.22 * std::pow(flat, 12) : 0.2 + 0.6 * flat * flat * flat * flat;
  }

  // Antialiases a crest that ends between this pixel's centre and that of the pixel below.
  void SoftenCrest(int y) {
    Color &upper = canvas.At(x, y).color, &lower = canvas.At(x, y + 1).color;
    if (overCrest < 0.5) {
      upper = Mix(upper, lower, 0.5 - std::max(overCrest, 0.0));
    } else {
      lower = Mix(lower, upper, overCrest - 0.5);
    }
  }

  Canvas& canvas;
  const Scenery& scenery;
  const Vec3 eye;
  const int x;
  double overCrest = 1;  // pixels by which the ray has missed the ground at its closest
  double lastDepth = 0, lastReach = 0;
  Vec2 lastPosition;
  Spot lastSpot{};
};

}  // namespace

void PaintGround(Canvas& canvas, Strip strip) {
  for (int x = strip.left; x < strip.right; ++x) GroundColumn(canvas, x).Paint();
}

}  // namespace localserver
