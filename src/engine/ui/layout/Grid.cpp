/*
 * Lays children out in cells of equal size, in rows or columns from the upper left, or snaps them
 * to the cell where they already are. `Measure` and `Arrange` share `PerLine`, so both break lines
 * by the same rule.
 */
#include "engine/ui/layout/Grid.h"

Vector2 Grid::Measure(float atWidth) {
  const int count = int(ActiveChildren().size());
  if (direction == Direction::Snap || count == 0) return {0, 0};
  // Rounds up: 7 children at 3 per line need (7 + 2) / 3 = 3 lines.
  const int line = PerLine(atWidth, count), lines = (count + line - 1) / line;
  const Vector2 cells = direction == Direction::Across ? Vector2(line, lines) : Vector2(lines, line);
  // The last cell has no gap after it: 3 cells of 50 with gaps of 10 take 3 * 60 - 10 = 170.
  return cells * (Vector2(cellWidth, cellHeight) + gap) - gap;
}

// Whether the available width limits the number of cells per line.
bool Grid::BreaksAt(float width) const {
  return cellsPerLine == 0 && direction == Direction::Across && width > 0 && wraps;
}
int Grid::FittingInto(float width) const {
  return std::max(int((width + gap.x) / std::max(cellWidth + gap.x, 1.0f)), 1);
}
int Grid::PerLine(float atWidth, int count) const {
  if (cellsPerLine > 0) return std::min(cellsPerLine, count);
  return BreaksAt(atWidth) ? std::min(FittingInto(atWidth), count) : count;
}

void Grid::Arrange(const Rect& area) {
  const auto children = ActiveChildren();
  const int line = PerLine(area.Width(), int(children.size()));
  Vector2 cell(cellWidth, cellHeight);
  if (stretches && BreaksAt(area.Width())) {
    // Divides by the cells that fit, not by the children present, so a few children get no wider
    // than in a full line.
    cell.x = std::floor((area.Width() + gap.x) / float(FittingInto(area.Width())) - gap.x);
  }
  // Without children `line` is 0 and must not be a divisor.
  if (sharesHeight && line > 0) {
    const float lines = std::ceil(float(children.size()) / float(line));
    cell.y = std::max(cell.y, std::floor((area.Height() + gap.y) / lines - gap.y));
  }
  const Vector2 step = cell + gap;
  for (std::size_t i = 0; i < children.size(); ++i) {
    GameObject& child = *children[i];
    Vector2 column;  // from the upper left cell, to the right and down
    if (direction == Direction::Snap) {
      const Vector2 from = Vector2(child.transform.LocalPosition()) - Vector2(area.min.x, area.max.y);
      column = glm::floor(Vector2(from.x, -from.y) / step);
    } else {
      const Vector2 place(int(i) % line, int(i) / line);
      column = direction == Direction::Across ? place : Vector2(place.y, place.x);
    }
    // The corner is the lower left one and y points up, so the cell's height is subtracted as
    // well.
    const Vector2 corner(area.min.x + column.x * step.x, area.max.y - column.y * step.y - cell.y);
    PutInto(child, Rect::FromSize(corner, cell), {0.5f, 0.5f});
  }
}
