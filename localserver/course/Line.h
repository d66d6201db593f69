#pragma once
#include <vector>

#include "course/Vector.h"

namespace localserver {

// A place beside a line: how far along it, and how far to its right. The line goes on straight beyond its ends.
struct LinePoint {
  double along, aside;
};

LinePoint Project(const std::vector<Vec2>& line, Vec2 point);
Vec2 PointAlong(const std::vector<Vec2>& line, double along, double aside = 0);
double LengthOf(const std::vector<Vec2>& line);

std::vector<Vec2> WithRoundCorners(const std::vector<Vec2>& line);

}  // namespace localserver
