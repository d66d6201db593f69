#pragma once
#include "engine/ui/Widget.h"

// Puts widgets in their places, from the top of the tree down, and only where something changed.
class Layout {
 public:
  static void Mark(Widget& widget);
  static void Run();  // the frame's layout pass

  // Returns the size that a widget needs at a given width; 0: unlimited width.
  static Vector2 Measure(Widget& widget, float atWidth);
  // Places a widget in an area of its parent's space. Offsets that a tween or code has added are kept.
  static void Put(Widget& widget, const Rect& area);
  static void Arrange(Widget& widget);  // places its children

 private:
  static Rect FreeArea(Widget& child, const Rect& room);
};
