/*
 * Reduces a depth picture to the farthest depth in each block of pixels, then compares places with
 * it.
 */
#include "play/world/camera/depth/DepthMap.h"

#include <algorithm>

static constexpr int cellSize = 4;  // pixels

// Pixels left over at the right and lower edges, less than a full cell, are ignored.
DepthMap::DepthMap(const Picture& depth)
    : columns(depth.Width() / cellSize), rows(depth.Height() / cellSize), farthest(std::size_t(columns * rows)) {
  const std::uint32_t* const pixels = depth.Data();
  for (int y = 0; y < rows * cellSize; ++y) {
    for (int x = 0; x < columns * cellSize; ++x) {
      const std::uint32_t digits = pixels[std::size_t(y) * std::size_t(depth.Width()) + std::size_t(x)];
      // Red is the highest byte and blue the lowest, in steps of 1/1024 foot: a red of 1 alone
      // means 64 feet.
      const float feet = float((digits & 255) << 16 | (digits & 0xFF00) | (digits >> 16 & 255)) / 1024;
      float& cell = farthest[std::size_t((y / cellSize) * columns + x / cellSize)];
      cell = std::max(cell, feet);
    }
  }
}

bool DepthMap::Hides(const Vector3& place) const {
  const int column = int(place.x * float(columns)), row = int(place.y * float(rows));
  // Negative places need their own test, because the conversion to int rounds -0.5 to 0.
  if (place.x < 0 || place.y < 0 || column >= columns || row >= rows) return false;
  // A ball at 100 feet is hidden if the whole cell is nearer than 93.
  const float clearlyNearer = 0.95F * place.z - 2;  // tolerance, so that the ground beside a ball doesn't hide it
  return farthest[std::size_t(row * columns + column)] < clearlyNearer;
}
