/*
 * Works out which cells and which area a grid on the ground covers, and picks its colours from a
 * gradient. Sizes are limited here, so the number of vertices stays bounded.
 */
#include "play/aim/aimer/GridGeometry.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/Texture.h"

GridExtent GridExtent::Of(const Rect& area, float cellSize, const Vector2& offset) {
  constexpr float farthestCell = 1e6f;
  const Vector2 last = glm::floor((area.max - offset) / cellSize);
  // With cells of 2 and no offset, an area from 0.5 to 10.2 gives first 1 and last 5, so 4 whole
  // cells. Capping first at last gives zero cells, not a negative count, when none fits.
  const Vector2 first = glm::min(glm::ceil((area.min - offset) / cellSize), last);
  // This must come before the conversion to int: a cell size of zero leads to infinite or NaN
  // values, which an int cannot hold.
  const bool isUsable = cellSize > 0 && glm::length(first) < farthestCell && glm::length(last) < farthestCell;
  if (!isUsable) return {};
  const Vector2 cells = glm::min(last - first, float(maxCells));
  return {int(first.x), int(first.y), int(cells.x), int(cells.y)};
}

PuttArea PuttArea::Of(const Vector3& ball, const Vector3& pin, float margin, float maxDepth) {
  const Vector2 from(ball.x, ball.z), to(pin.x, pin.z);
  Rect area = Rect{glm::min(from, to), glm::max(from, to)}.Grown(margin);
  area.min.y = std::max(area.min.y, 1.0f);  // nothing lies behind the camera
  const bool isCut = area.Height() >= maxDepth;
  // The cut drops the far end and keeps the part nearest to the camera.
  if (isCut) area.max.y = area.min.y + maxDepth;
  return {area, isCut};
}

Color SampleGradient(const Texture& gradient, float share) {
  const Picture* pixels = gradient.Pixels();
  if (!pixels || pixels->IsEmpty()) return colors::White;
  const float width = float(pixels->Width());
  // The factor keeps a full share off the right edge: with 4 pixels, share 1 samples at 0.75. A
  // NaN share fails the comparison and counts as 0.
  const Color color = pixels->Sample((share > 0 ? std::min(share, 1.0f) : 0) * (width - 1) / width, 0.5f);
  const auto toByte = [](float channel) { return int(std::nearbyint(std::clamp(channel, 0.0f, 1.0f) * 255)); };
  return Color::FromBytes(toByte(color.r), toByte(color.g), toByte(color.b), toByte(color.a));
}
