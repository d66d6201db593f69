#pragma once
#include <array>

#include "engine/draw/Rect.h"

// What areas do with each other. Upper and right edges lie outside an area.
namespace RectExtension {
bool ContainsRect(const Rect& a, const Rect& b);  // never when b reaches the upper or right edge of a
bool Intersects(const Rect& a, const Rect& b);    // touching is enough
std::array<Vector2, 4> GetCorners(const Rect& rect);
Rect Extend(const Rect& rect, const Vector2& point);
Rect Union(const Rect& a, const Rect& b);
Rect Crop(const Rect& a, const Rect& b);             // what of b lies inside a; negative in size when nothing does
Rect Clamp(const Rect& a, const Rect& b);            // b moved into a, or to its middle where it is too large
Rect Scale(const Rect& rect, const Vector2& scale);  // about the origin
Rect Translate(const Rect& rect, const Vector2& offset);
}  // namespace RectExtension
