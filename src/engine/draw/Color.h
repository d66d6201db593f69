#pragma once
#include <cstdint>
#include <optional>
#include <string_view>

// Channels from 0 to 1 in screen (sRGB) values, not premultiplied by alpha.
struct Color {
  float r = 1, g = 1, b = 1, a = 1;

  static constexpr Color FromBytes(int r, int g, int b, int a = 255) {
    return {float(r) / 255, float(g) / 255, float(b) / 255, float(a) / 255};
  }
  static constexpr Color FromRgb(std::uint32_t rgb, float alpha = 1) {  // 0xRRGGBB
    return {float(rgb >> 16 & 255) / 255, float(rgb >> 8 & 255) / 255, float(rgb & 255) / 255, alpha};
  }
  // "RRGGBB" or "RRGGBBAA", with or without "#" in front.
  static std::optional<Color> Parse(std::string_view text);

  constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
  std::uint32_t ToBytes() const;  // r in the lowest byte, as in memory

  bool operator==(const Color&) const = default;
};

constexpr Color operator*(const Color& one, const Color& other) {
  return {one.r * other.r, one.g * other.g, one.b * other.b, one.a * other.a};
}
constexpr Color Mix(const Color& from, const Color& to, float amount) {
  return {from.r + (to.r - from.r) * amount, from.g + (to.g - from.g) * amount, from.b + (to.b - from.b) * amount,
          from.a + (to.a - from.a) * amount};
}

namespace colors {
inline constexpr Color White{1, 1, 1, 1}, Black{0, 0, 0, 1}, None{0, 0, 0, 0};
}
