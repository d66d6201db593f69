#pragma once
#include <array>
#include <cstdint>

#include "course/Vector.h"

namespace localserver {

// A pseudo-random number from 0 to 1 for a cell, the same in every run.
inline double Hash(std::int32_t x, std::int32_t y, std::uint32_t seed) {
  std::uint32_t h =
      static_cast<std::uint32_t>(x) * 0x8da6b343u ^ static_cast<std::uint32_t>(y) * 0xd8163841u ^ seed * 0xcb1ab31fu;
  h ^= h >> 15;
  h *= 0x2c1b3c6du;
  h ^= h >> 12;
  h *= 0x297a2d39u;
  h ^= h >> 15;
  return h * (1.0 / 4294967296.0);
}

// A sequence of such random numbers.
class Dice {
 public:
  explicit Dice(std::uint32_t seed) : seed(seed) {}
  double Roll() { return Hash(++rolls, 0, seed); }
  double Roll(double from, double to) { return Mix(from, to, Roll()); }
  Vec3 Direction();  // random, of length 1

 private:
  std::uint32_t seed;
  std::int32_t rolls = 0;
};

extern const std::array<float, 256 * 256> kNoiseCells;

// Smooth noise from -0.5 to 0.5 with about one bump per unit. Inline, as each picture needs millions of calls.
inline double Noise(Vec2 point, std::uint32_t seed) {
  // The cells are rotated, since rows parallel to the axes would show, and shifted so that no coordinate is negative.
  constexpr double kShift = 1 << 24;
  const double x = 0.8 * point.x + 0.6 * point.y + kShift, y = 0.8 * point.y - 0.6 * point.x + kShift;
  const auto wholeX = static_cast<std::int64_t>(x), wholeY = static_cast<std::int64_t>(y);
  const auto ease = [](double t) { return t * t * (3 - 2 * t); };
  const double u = ease(x - static_cast<double>(wholeX)), v = ease(y - static_cast<double>(wholeY));
  const auto cell = [&](int right, int down) -> double {
    return kNoiseCells[((wholeY + down + seed * 59) & 255) * 256 + ((wholeX + right + seed * 101) & 255)];
  };
  return Mix(Mix(cell(0, 0), cell(1, 0), u), Mix(cell(0, 1), cell(1, 1), u), v);
}

// Several layers of noise, each finer and weaker than the last.
double Layers(Vec2 point, std::uint32_t seed, int count);

}  // namespace localserver
