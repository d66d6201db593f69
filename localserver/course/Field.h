#pragma once
#include <vector>

#include "course/Rows.h"
#include "course/Vector.h"

namespace localserver {

// Values computed at the corners of a grid and interpolated between them. Points beyond the edge get the value at the
// edge. A value is a float or has a static function Blend(a, b, share).
template <typename Value>
class Field {
 public:
  Field() = default;

  Field(Vec2 from, Vec2 to, double cell)
      : origin(from),
        cellsPerFoot(1 / cell),
        columns(static_cast<int>((to.x - from.x) / cell) + 2),
        rows(static_cast<int>((to.y - from.y) / cell) + 2),
        values(static_cast<std::size_t>(columns) * static_cast<std::size_t>(rows)) {}

  template <typename Function>
  Field(Vec2 from, Vec2 to, double cell, const Function& valueAt) : Field(from, to, cell) {
    ForRows(rows, [&](int row) {
      for (int column = 0; column < columns; ++column) {
        values[row * columns + column] = valueAt(from + Vec2{column * cell, row * cell});
      }
    });
  }

  Value At(Vec2 point) const {
    return At(point, [](const Value& value) -> const Value& { return value; });
  }

  // Interpolates only the part of each value that `pick` returns.
  template <typename Pick>
  auto At(Vec2 point, const Pick& pick) const {
    const double x = std::clamp((point.x - origin.x) * cellsPerFoot, 0.0, columns - 1.001);
    const double y = std::clamp((point.y - origin.y) * cellsPerFoot, 0.0, rows - 1.001);
    const int column = static_cast<int>(x), row = static_cast<int>(y);
    const Value* corner = &values[row * columns + column];
    const auto u = static_cast<float>(x - column), v = static_cast<float>(y - row);
    return Blend(Blend(pick(corner[0]), pick(corner[1]), u), Blend(pick(corner[columns]), pick(corner[columns + 1]), u),
                 v);
  }

  // Calls `change` for every corner within a circle.
  template <typename Action>
  void Change(Vec2 centre, double radius, const Action& change) {
    const Vec2 at = (centre - origin) * cellsPerFoot;
    const double reach = radius * cellsPerFoot;
    const auto first = [&](double middle) { return std::max(0, static_cast<int>(middle - reach + 1)); };
    for (int row = first(at.y); row < rows && row <= at.y + reach; ++row) {
      for (int column = first(at.x); column < columns && column <= at.x + reach; ++column) {
        const Vec2 out{column - at.x, row - at.y};
        if (Dot(out, out) <= reach * reach) change(values[row * columns + column]);
      }
    }
  }

 private:
  static float Blend(float a, float b, float share) { return a + (b - a) * share; }
  template <typename Other>
  static Other Blend(const Other& a, const Other& b, float share) {
    return Other::Blend(a, b, share);
  }

  Vec2 origin;
  double cellsPerFoot = 1;
  int columns = 0, rows = 0;
  std::vector<Value> values;
};

}  // namespace localserver
