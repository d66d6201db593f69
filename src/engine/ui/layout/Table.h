#pragma once
#include "engine/ui/layout/Arrangement.h"

// Cells as large as their content. One column makes a list, no limit makes a row. Children that fill share what the
// others leave; in a row that is too full, texts give way.
class Table final : public Arrangement {
 public:
  int columns = 0;        // 0: no limit
  Vector2 padding{0, 0};  // between cells
  Vector2 at{0, 1};       // where a child stands in its cell, and the cells in the table: 0 is left and lower

  bool together = false;  // what fills up to a bound doesn't spread over the rest of the height

  Vector2 Measure(float atWidth) override;
  void Arrange(const Rect& area) override;

 private:
  struct Tracks;
  Tracks Plan(const std::vector<GameObject*>& children, float roomWidth) const;
};
