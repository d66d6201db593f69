/*
 * Converts between points on the map and places beside a line of straight pieces, and rounds the
 * line's corners. Project and PointAlong both let the first and last piece run on beyond their
 * ends, so a negative or overlong distance still names a place.
 */
#include "course/Line.h"

#include <limits>

namespace localserver {

double LengthOf(const std::vector<Vec2>& line) {
  double length = 0;
  for (std::size_t i = 1; i < line.size(); ++i) length += Length(line[i] - line[i - 1]);
  return length;
}

Vec2 PointAlong(const std::vector<Vec2>& line, double along, double aside) {
  for (std::size_t i = 1; i < line.size(); ++i) {
    const Vec2 step = line[i] - line[i - 1];
    if (along <= Length(step) || i + 1 == line.size()) {
      return line[i - 1] + Unit(step) * along + RightOf(Unit(step)) * aside;
    }
    along -= Length(step);
  }
  return line.front();
}

LinePoint Project(const std::vector<Vec2>& line, Vec2 point) {
  LinePoint nearest{};
  double passed = 0, least = std::numeric_limits<double>::max();
  for (std::size_t i = 1; i < line.size(); ++i) {
    const Vec2 step = line[i] - line[i - 1], offset = point - line[i - 1];
    const double length = Length(step);
    const Vec2 ahead = step * (1 / length);
    double along = Dot(offset, ahead);
    // Inner ends are clamped, so a point outside a corner is measured to the corner itself.
    if (i > 1) along = std::max(along, 0.0);
    if (i + 1 < line.size()) along = std::min(along, length);
    const Vec2 out = offset - ahead * along;
    if (Dot(out, out) < least) {
      least = Dot(out, out);
      nearest = {passed + along, Dot(offset, RightOf(ahead))};
    }
    passed += length;
  }
  // The size is the true distance, even round a corner; the nearest piece gives only the sign.
  return {nearest.along, std::copysign(std::sqrt(least), nearest.aside)};
}

std::vector<Vec2> WithRoundCorners(const std::vector<Vec2>& line) {
  constexpr int kPieces = 4;
  std::vector<Vec2> round{line.front()};
  for (std::size_t i = 1; i + 1 < line.size(); ++i) {
    // Each curve starts and ends 40% along its pieces, so a 100-foot piece between two corners
    // keeps 20 straight feet.
    const Vec2 before = (line[i - 1] - line[i]) * 0.4, after = (line[i + 1] - line[i]) * 0.4;
    for (int piece = 0; piece <= kPieces; ++piece) {
      const double t = static_cast<double>(piece) / kPieces;
      round.push_back(line[i] + before * ((1 - t) * (1 - t)) + after * (t * t));
    }
  }
  round.push_back(line.back());
  return round;
}

}  // namespace localserver
