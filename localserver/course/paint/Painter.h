#pragma once
#include <cstdint>
#include <vector>

#include "course/View.h"

namespace localserver {

class Scenery;

// Raise this number with every change to the land, the cameras or the painting, so that cached pictures are painted
// again.
inline constexpr int kPainterVersion = 10;

// A picture of a hole and how far everything on it lies from the camera.
struct Painting {
  int width = 0, height = 0;
  std::vector<std::uint8_t> colors;  // red, green, blue
  std::vector<float> depths;         // feet in front of the camera, kSky at most
};

inline constexpr float kSky = 16000;

Painting Paint(const Scenery& scenery, const View& view, const Format& format);

}  // namespace localserver
