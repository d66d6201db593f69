/*
 * Tests, combines and moves rectangles given by their min and max corners. The functions change
 * nothing they are given and return new values.
 */
#include "core/util/RectExtension.h"

namespace RectExtension {
bool ContainsRect(const Rect& a, const Rect& b) { return a.Contains(b.min) && a.Contains(b.max); }
bool Intersects(const Rect& a, const Rect& b) {
  return a.min.x <= b.max.x && a.max.x >= b.min.x && a.min.y <= b.max.y && a.max.y >= b.min.y;
}
// The upper left corner comes before the lower right one, so the order doesn't follow the outline.
std::array<Vector2, 4> GetCorners(const Rect& rect) {
  return {rect.min, {rect.min.x, rect.max.y}, {rect.max.x, rect.min.y}, rect.max};
}
Rect Extend(const Rect& rect, const Vector2& point) { return {glm::min(rect.min, point), glm::max(rect.max, point)}; }
Rect Union(const Rect& a, const Rect& b) { return a.Joined(b); }
Rect Crop(const Rect& a, const Rect& b) { return a.Common(b); }

// Each axis is handled by itself. In an a from 0 to 10, a b of size 4 at 8 moves to 6, and one of
// size 12 starts at 5 - 6 = -1. The size is tested first because std::clamp needs a lower limit
// that isn't above the upper one.
Rect Clamp(const Rect& a, const Rect& b) {
  Vector2 at = b.min;
  for (int axis = 0; axis < 2; ++axis) {
    const float size = b.Size()[axis];
    if (size >= a.Size()[axis]) {
      at[axis] = a.Center()[axis] - size * 0.5F;
    } else {
      at[axis] = std::clamp(at[axis], a.min[axis], a.max[axis] - size);
    }
  }
  return Rect::FromSize(at, b.Size());
}
Rect Scale(const Rect& rect, const Vector2& scale) { return {rect.min * scale, rect.max * scale}; }
Rect Translate(const Rect& rect, const Vector2& offset) { return rect.Moved(offset); }
}  // namespace RectExtension
