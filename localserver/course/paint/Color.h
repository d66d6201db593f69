#pragma once

namespace localserver {

// Linear light, or the share of it that a surface reflects; not yet the values for a screen.
struct Color {
  float red = 0, green = 0, blue = 0;
};

inline Color operator+(Color a, Color b) { return {a.red + b.red, a.green + b.green, a.blue + b.blue}; }
inline Color operator*(Color a, Color b) { return {a.red * b.red, a.green * b.green, a.blue * b.blue}; }
inline Color operator*(Color a, double factor) {
  const auto s = static_cast<float>(factor);
  return {a.red * s, a.green * s, a.blue * s};
}
inline Color Mix(Color a, Color b, double share) { return a * (1 - share) + b * share; }

}  // namespace localserver
