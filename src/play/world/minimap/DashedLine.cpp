/*
 * Draws a row of filled boxes, cutting the last one off at the widget's width.
 */
#include "play/world/minimap/DashedLine.h"

#include <algorithm>

#include "engine/draw/UiCanvas.h"

void DashedLine::Draw(UiCanvas& canvas) {
  constexpr int dash = 7, gap = 6;
  const float half = float(Height()) / 2;
  // A width of 30 gives dashes at 0–7, 13–20 and 26–30.
  for (int from = 0; from < Width(); from += dash + gap) {
    canvas.AddBox({{from, -half}, {std::min(from + dash, Width()), half}}, {.fill = Tint()});
  }
}
