/*
 * A plain rectangle of two corners, with the arithmetic that pixel areas and clipping need.
 */
#pragma once
#include "engine/object/Transform.h"

// An area with y up: `min` is the lower left corner.
struct Rect {
  Vector2 min{0, 0}, max{0, 0};

  static Rect FromSize(const Vector2& lowerLeft, const Vector2& size) { return {lowerLeft, lowerLeft + size}; }
  static Rect Around(const Vector2& center, const Vector2& size) {
    return {center - size * 0.5f, center + size * 0.5f};
  }

  float Width() const { return max.x - min.x; }
  float Height() const { return max.y - min.y; }
  Vector2 Size() const { return max - min; }
  Vector2 Center() const { return (min + max) * 0.5f; }
  bool IsEmpty() const { return max.x <= min.x || max.y <= min.y; }
  // The lower and left edges belong to the area, the upper and right ones don't, so a point on a
  // shared edge is in one of two neighbours.
  bool Contains(const Vector2& point) const {
    return point.x >= min.x && point.y >= min.y && point.x < max.x && point.y < max.y;
  }
  bool Overlaps(const Rect& other) const {
    return min.x < other.max.x && other.min.x < max.x && min.y < other.max.y && other.min.y < max.y;
  }
  Rect Grown(float by) const { return {min - by, max + by}; }
  Rect Moved(const Vector2& by) const { return {min + by, max + by}; }
  // If they don't meet, the result has `max` below `min`, so ask `IsEmpty` before using its size.
  Rect Common(const Rect& other) const { return {glm::max(min, other.min), glm::min(max, other.max)}; }
  // Empty areas count too: joining with a default `Rect` stretches the result to the origin.
  Rect Joined(const Rect& other) const { return {glm::min(min, other.min), glm::max(max, other.max)}; }

  bool operator==(const Rect&) const = default;
};
