#include "course/Turf.h"

#include "course/Noise.h"

namespace {

double Visible(double perFoot, double pixel) { return std::clamp(1.6 - pixel * perFoot * 1.6, 0.0, 1.0); }

// Noise of so many bumps a foot, around zero, as far as the pixels can show it.
double Grain(const TurfPoint& point, double perFoot, std::uint32_t seed) {
  const double visible = Visible(perFoot, point.pixel);
  return visible > 0 ? (Noise(point.position * perFoot, seed) - 0.5) * visible : 0;
}

// The same for what stands upright: it isn't seen foreshortened, so it is laid over the picture instead of the ground,
// in rings around the camera that pass into each other.
double Upright(const TurfPoint& point, double perFoot, std::uint32_t seed) {
  const double visible = Visible(perFoot, point.pixel);
  if (visible <= 0) return 0;
  constexpr double kRingsPerFold = 4;
  const double fold = std::log(std::max(point.distance, 0.5)), ring = std::floor(fold * kRingsPerFold);
  const auto grain = [&](double of) {
    const double across = point.direction * std::exp(of / kRingsPerFold);
    return Noise(Vec2{across, point.eyeHeight * fold} * perFoot, seed + static_cast<std::uint32_t>(of + 50)) - 0.5;
  };
  return Mix(grain(ring), grain(ring + 1), SmoothStep(0, 1, fold * kRingsPerFold - ring)) * visible * 1.2;
}

// Light and dark bands of the mower, from -1 to 1.
double Bands(double across, double width, double pixel) {
  return std::clamp(std::sin(across * M_PI / width) * 5, -1.0, 1.0) * std::clamp(width / (pixel * 3 + 0.01), 0.0, 1.0);
}

}  // namespace

Vec3 TurfColor(const Hole& hole, const TurfPoint& point) {
  const Vec2 at = point.position;
  const double pixel = point.pixel;
  const double blades = Upright(point, 22, 1) + 0.8 * Upright(point, 8, 2);
  const double tufts = Upright(point, 2.2, 3) + Grain(point, 0.7, 4);
  const double nap = Grain(point, 30, 6) + Grain(point, 11, 7) + 0.6 * Grain(point, 3, 8);
  const double broad = Layers(at * (1 / 60.0), 5, 3) - 0.5;

  Vec3 color = Vec3{0.135, 0.165, 0.046} * (1 + 0.65 * tufts + 0.8 * blades + 0.8 * broad);
  const auto cover = [&](double outside, double softness, Vec3 with, double brightness) {
    const double wavy = outside + (Noise(at * 1.3, 9) - 0.5) * softness;
    color = Mix(color, with * brightness, SmoothStep(softness + pixel, -softness - pixel, wavy));
  };
  const LinePoint line = Project(hole.line, at);
  const Vec2 toGreen = Unit(hole.green.centre - hole.line[hole.line.size() - 2]);
  const double green = hole.green.DistanceOutside(at);
  cover(hole.DistanceFromRough(at), 7, {0.078, 0.148, 0.030}, 1 + 0.45 * tufts + 0.7 * blades + 0.5 * broad);
  cover(hole.DistanceFromFairway(at), 0.8, {0.098, 0.188, 0.038},
        1 + 0.05 * (Bands(line.along, 17, pixel) + Bands(line.aside, 17, pixel)) + 0.4 * nap + 0.2 * broad);
  cover(hole.DistanceOutside(Surface::Tee, at), 0.5, {0.100, 0.200, 0.042},
        1 + 0.07 * Bands(line.aside, 5, pixel) + 0.4 * nap);
  cover(green - 6, 0.4, {0.086, 0.180, 0.038}, 1 + 0.4 * nap);
  cover(hole.DistanceOutside(Surface::Sand, at), 0.4, {0.66, 0.57, 0.40},
        0.97 + 0.05 * Bands(at.x + 0.4 * at.y, 0.35, pixel * 2) + 0.15 * nap + 0.12 * broad);
  cover(green, 0.25, {0.118, 0.240, 0.060},
        1 + 0.05 * Bands(Dot(at - hole.green.centre, RightOf(toGreen)), 4.5, pixel) + 0.2 * nap + 0.1 * broad);
  return color;
}
