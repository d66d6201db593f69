/*
 * Stores the position and the seen share, each clamped to 0 to 1, without raising onChange.
 */
#include "engine/ui/ScrollBar.h"

void ScrollBar::Set(float newValue, float newSize) {
  value = std::clamp(newValue, 0.0f, 1.0f);
  size = std::clamp(newSize, 0.0f, 1.0f);
}
