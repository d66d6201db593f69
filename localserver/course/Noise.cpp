/*
 * Fills the table that Noise reads and builds random directions and layered noise from the same
 * repeatable numbers.
 */
#include "course/Noise.h"

namespace localserver {

const std::array<float, 256 * 256> kNoiseCells = [] {
  std::array<float, 256 * 256> cells{};
  for (std::size_t i = 0; i < cells.size(); ++i) cells[i] = static_cast<float>(Hash(static_cast<int>(i), 0, 1) - 0.5);
  return cells;
}();

Vec3 Dice::Direction() {
  // An even spread of heights gives directions spread evenly over the sphere.
  const double up = Roll(-1, 1), angle = Roll(0, 2 * M_PI), out = std::sqrt(1 - up * up);
  return {out * std::cos(angle), out * std::sin(angle), up};
}

double Layers(Vec2 point, std::uint32_t seed, int count) {
  double sum = 0, weight = 0.7;
  for (int i = 0; i < count; ++i) {
    sum += weight * Noise(point, seed + static_cast<std::uint32_t>(i));
    weight *= 0.5;
    // This turns the point by 45 degrees and stretches it about 2.05 times, so the layers' grids
    // don't line up.
    point = Vec2{point.x + point.y, point.y - point.x} * 1.45;
  }
  return sum;
}

}  // namespace localserver
