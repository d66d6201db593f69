#pragma once
#include <optional>

#include "engine/draw/Rect.h"

// Restricts drawing into the frame to a rectangle, in pixels from the lower left corner, until the limit is removed.
// Other targets are always drawn whole.
namespace Limits {
void Set(const std::optional<Rect>& part);
Rect Now();

// Restricts a single drawing step; `Use` restores the limits.
void Cut(const Rect& area);
void Use();
}  // namespace Limits
