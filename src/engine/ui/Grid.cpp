#include "engine/ui/Grid.h"

#include "engine/ui/Layout.h"

Vector2 Grid::Measure(float atWidth) {
  const int count = int(ActiveChildren().size());
  if (direction == Direction::Snap || count == 0) return {0, 0};
  const int line = PerLine(atWidth, count), lines = (count + line - 1) / line;
  const Vector2 cells = direction == Direction::Across ? Vector2(line, lines) : Vector2(lines, line);
  return cells * Vector2(cellWidth, cellHeight);
}

// Without a limit, a grid that goes across breaks where its room ends.
int Grid::PerLine(float atWidth, int count) const {
  if (cellsPerLine > 0) return std::min(cellsPerLine, count);
  if (direction != Direction::Across || atWidth <= 0 || !wraps) return count;
  return std::clamp(int(atWidth / std::max(cellWidth, 1.0f)), 1, count);
}

void Grid::Arrange(const Rect& area) {
  const auto children = ActiveChildren();
  const int line = PerLine(area.Width(), int(children.size()));
  const Vector2 cell(cellWidth, cellHeight);
  for (std::size_t i = 0; i < children.size(); ++i) {
    GameObject& child = *children[i];
    Vector2 column;  // from the upper left cell, to the right and down
    if (direction == Direction::Snap) {
      const Vector2 from = Vector2(child.transform.LocalPosition()) - Vector2(area.min.x, area.max.y);
      column = glm::floor(Vector2(from.x, -from.y) / cell);
    } else {
      const Vector2 place(int(i) % line, int(i) / line);
      column = direction == Direction::Across ? place : Vector2(place.y, place.x);
    }
    const Vector2 corner(area.min.x + column.x * cell.x, area.max.y - (column.y + 1) * cell.y);
    PutInto(child, Rect::FromSize(corner, cell), {0.5f, 0.5f});
  }
}
