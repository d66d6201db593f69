#pragma once
#include "engine/draw/UiCanvas.h"
#include "engine/ui/Widget.h"

// An ellipse drawn as a line, or a part of one.
class Ring final : public Widget {
 public:
  static constexpr bool fromTemplate = true;

  float line = 2;  // units
  Share share;

  void Draw(UiCanvas& canvas) override { canvas.AddEllipse(LocalRect(), colors::None, line, Tint(), share); }
};
