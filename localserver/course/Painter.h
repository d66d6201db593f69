#pragma once
#include <cstdint>
#include <vector>

#include "course/View.h"

// A picture of a hole and how far everything on it lies from the camera.
struct Picture {
  int width = 0, height = 0;
  std::vector<std::uint8_t> colors;  // red, green, blue
  std::vector<float> depths;         // feet in front of the camera; the sky is farther than kSky
};

inline constexpr float kSky = 16000;

Picture Paint(const Hole& hole, const View& view, const Format& format);
Picture PaintMap(const Hole& hole, Vec2 from, Vec2 to, double feetPerPixel);  // from above, without depths
