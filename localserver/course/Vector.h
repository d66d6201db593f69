#pragma once
#include <algorithm>
#include <cmath>

namespace localserver {

// Feet. On the ground x runs to the right and y down the map; z is the height.
struct Vec2 {
  double x = 0, y = 0;
};

struct Vec3 {
  double x = 0, y = 0, z = 0;
};

inline Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
inline Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
inline Vec2 operator*(Vec2 a, double s) { return {a.x * s, a.y * s}; }
inline double Dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }
inline double Length(Vec2 a) { return std::sqrt(Dot(a, a)); }
inline Vec2 Unit(Vec2 a) { return a * (1 / std::max(Length(a), 1e-9)); }
inline Vec2 RightOf(Vec2 a) { return {-a.y, a.x}; }  // seen from above, y running down

inline Vec3 operator+(Vec3 a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
inline Vec3 operator-(Vec3 a, Vec3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
inline Vec3 operator*(Vec3 a, double s) { return {a.x * s, a.y * s, a.z * s}; }
inline double Dot(Vec3 a, Vec3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
inline double Length(Vec3 a) { return std::sqrt(Dot(a, a)); }
inline Vec3 Unit(Vec3 a) { return a * (1 / std::max(Length(a), 1e-9)); }

inline double Mix(double a, double b, double t) { return a + (b - a) * t; }
inline Vec3 Mix(Vec3 a, Vec3 b, double t) { return a + (b - a) * t; }
inline double SmoothStep(double from, double to, double value) {
  const double t = std::clamp((value - from) / (to - from), 0.0, 1.0);
  return t * t * (3 - 2 * t);
}

inline Vec2 OnMap(Vec3 a) { return {a.x, a.y}; }
inline Vec3 AtHeight(Vec2 a, double height) { return {a.x, a.y, height}; }

// Headings are measured clockwise from the top of the map.
inline double Radians(double degrees) { return degrees * M_PI / 180; }
inline double HeadingOf(Vec2 direction) { return std::atan2(direction.x, -direction.y); }
inline Vec2 DirectionOf(double heading) { return {std::sin(heading), -std::cos(heading)}; }

}  // namespace localserver
