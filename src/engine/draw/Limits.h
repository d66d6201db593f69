#pragma once
#include <optional>

#include "engine/draw/Rect.h"

// The frame can be drawn in parts: nothing outside of one changes until it is taken back. Other targets are always
// drawn whole. In pixels from the lower left corner.
namespace Limits {
void Set(const std::optional<Rect>& part);
Rect Now();

// For one thing alone; `Use` goes back to those of all.
void Cut(const Rect& area);
void Use();
}  // namespace Limits
