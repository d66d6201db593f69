#pragma once
#include "engine/ui/layout/Arrangement.h"

// Cells as large as their content. One column gives a list, no limit gives a row. Children with `Fill` share the
// remaining room; if a row is too full, its texts shrink.
class Table final : public Arrangement {
 public:
  int columns = 0;        // 0: no limit
  Vector2 padding{0, 0};  // between cells
  Vector2 at{0, 1};       // alignment of children in cells, and of cells in the table; 0: left, lower

  bool together = false;  // lines with a largest height don't spread over the remaining room

  Vector2 Measure(float atWidth) override;
  void Arrange(const Rect& area) override;

 private:
  struct Tracks;
  Tracks Plan(const std::vector<GameObject*>& children, float roomWidth) const;
};
