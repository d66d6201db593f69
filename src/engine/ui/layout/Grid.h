#pragma once
#include "engine/ui/layout/Arrangement.h"

// Cells of one size.
class Grid final : public Arrangement {
 public:
  enum class Direction { Across, Down, Snap };  // Snap: each child goes to the cell in which it stands
  Direction direction = Direction::Across;
  float cellWidth = 200, cellHeight = 200;
  Vector2 gap{0, 0};
  int cellsPerLine = 0;       // 0: no limit
  bool wraps = false;         // without a limit, a line ends where the room does
  bool stretches = false;     // `Across`: cells get wider to fill the lines
  bool sharesHeight = false;  // cells get higher to fill the grid's height

  Vector2 Measure(float atWidth) override;
  void Arrange(const Rect& area) override;

 private:
  bool BreaksAt(float width) const;
  int FittingInto(float width) const;
  int PerLine(float atWidth, int count) const;
};
