#pragma once
#include <array>

#include "engine/draw/Rect.h"

// Operations on rectangles. The upper and right edges don't belong to a rectangle.
namespace RectExtension {
bool ContainsRect(const Rect& a, const Rect& b);  // false if b touches the upper or right edge of a
bool Intersects(const Rect& a, const Rect& b);    // touching is enough
std::array<Vector2, 4> GetCorners(const Rect& rect);
Rect Extend(const Rect& rect, const Vector2& point);
Rect Union(const Rect& a, const Rect& b);
Rect Crop(const Rect& a, const Rect& b);             // intersection; has a negative size if there is none
Rect Clamp(const Rect& a, const Rect& b);            // moves b into a, or centres b if it is larger than a
Rect Scale(const Rect& rect, const Vector2& scale);  // about the origin
Rect Translate(const Rect& rect, const Vector2& offset);
}  // namespace RectExtension
