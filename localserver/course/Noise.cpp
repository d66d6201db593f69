#include "course/Noise.h"

double Hash(std::int32_t x, std::int32_t y, std::uint32_t seed) {
  std::uint32_t h =
      static_cast<std::uint32_t>(x) * 0x8da6b343u ^ static_cast<std::uint32_t>(y) * 0xd8163841u ^ seed * 0xcb1ab31fu;
  h ^= h >> 15;
  h *= 0x2c1b3c6du;
  h ^= h >> 12;
  h *= 0x297a2d39u;
  h ^= h >> 15;
  return h * (1.0 / 4294967296.0);
}

double Noise(Vec2 point, std::uint32_t seed) {
  const double fx = std::floor(point.x), fy = std::floor(point.y);
  const auto x = static_cast<std::int32_t>(fx), y = static_cast<std::int32_t>(fy);
  const double u = SmoothStep(0, 1, point.x - fx), v = SmoothStep(0, 1, point.y - fy);
  return Mix(Mix(Hash(x, y, seed), Hash(x + 1, y, seed), u), Mix(Hash(x, y + 1, seed), Hash(x + 1, y + 1, seed), u), v);
}

double Noise(Vec3 point, std::uint32_t seed) {
  const double fz = std::floor(point.z);
  const auto z = static_cast<std::uint32_t>(static_cast<std::int32_t>(fz)) * 57;
  return Mix(Noise(Vec2{point.x, point.y}, seed + z), Noise(Vec2{point.x, point.y}, seed + z + 57),
             SmoothStep(0, 1, point.z - fz));
}

double Layers(Vec2 point, std::uint32_t seed, int count) {
  double sum = 0, weight = 1, total = 0;
  for (int i = 0; i < count; ++i) {
    sum += weight * Noise(point, seed + static_cast<std::uint32_t>(i));
    total += weight;
    weight *= 0.5;
    point = point * 2.03;
  }
  return sum / total;
}
