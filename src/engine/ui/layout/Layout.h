#pragma once
#include "engine/ui/Widget.h"

// Puts widgets in their places, from the top of the tree down, and only where something changed.
class Layout {
 public:
  static void Mark(Widget& widget);
  static void Run();  // the frame's layout pass

  // The size that a widget asks for, with this much width at hand; 0: as much as it likes.
  static Vector2 Measure(Widget& widget, float atWidth);
  // Gives it an area in its parent's space. What a tween or code has added to its place stays added.
  static void Put(Widget& widget, const Rect& area);
  static void Arrange(Widget& widget);  // what lies below it

 private:
  static Rect FreeArea(Widget& child, const Rect& room);
};
