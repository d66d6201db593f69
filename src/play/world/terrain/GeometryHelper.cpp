/*
 * Finds nearest points on segments and polylines, and where these cross a circle. The polyline
 * versions apply the segment versions to each pair of neighbouring points. Distances are compared
 * as squares, which saves the roots and keeps the order.
 */
#include "play/world/terrain/GeometryHelper.h"

#include <algorithm>

namespace GeometryHelper {
static float SquaredLength(const Vector2& way) { return glm::dot(way, way); }

NearestLinePoint GetNearestPointOnSegment(const Vector2& point, const Vector2& a, const Vector2& b) {
  const Vector2 way = b - a;
  const float squared = SquaredLength(way);
  // For a segment from (0, 0) to (10, 0), the point (4, 3) gives t 0.4 and (4, 0). A segment
  // without length gives its start.
  const float t = squared > 0 ? std::clamp(glm::dot(point - a, way) / squared, 0.0f, 1.0f) : 0;
  return {t, a + way * t};
}

std::optional<NearestLinePoint> GetNearestPointOnSegments(const Vector2& point, std::span<const Vector2> points) {
  std::optional<NearestLinePoint> best;
  // `i + 1` is compared because `size() - 1` would wrap round for an empty span.
  for (std::size_t i = 0; i + 1 < points.size(); ++i) {
    NearestLinePoint nearest = GetNearestPointOnSegment(point, points[i], points[i + 1]);
    nearest.segment = int(i);
    if (!best || SquaredLength(nearest.point - point) < SquaredLength(best->point - point)) best = nearest;
  }
  return best;
}

// Works relative to the centre. With radius 5 at the origin, a segment from (-10, 3) to (10, 3)
// has cross -60 and discriminant 6400, so middle is (0, 3), half is (4, 0), and the result is (4,
// 3), then (-4, 3). The order is therefore not always the one from `a` to `b`.
std::vector<Vector2> GetCircleSegmentIntersection(const Circle& circle, const Vector2& a, const Vector2& b) {
  const Vector2 start = a - circle.center, end = b - circle.center, way = end - start;
  const float squared = SquaredLength(way), cross = start.x * end.y - end.x * start.y;
  const float discriminant = circle.radius * circle.radius * squared - cross * cross;
  if (squared == 0 || discriminant < 0) return {};

  // The intersections are equally far from the line's point that is nearest to the centre.
  const Vector2 middle = Vector2(way.y, -way.x) * cross / squared;
  const Vector2 half = (way.y < 0 ? -way : way) * std::sqrt(discriminant) / squared;
  const auto shareOf = [&](const Vector2& point) { return glm::dot(point - start, way) / squared; };
  const float first = shareOf(middle + half), second = shareOf(middle - half);
  std::vector<Vector2> crossings;
  if (first >= 0 && first <= 1) crossings.push_back(middle + half + circle.center);
  // At discriminant 0 the line only touches the circle and both points are the same, so the second
  // is left out.
  if (discriminant > 0 && second > 0 && second <= 1) crossings.push_back(middle - half + circle.center);
  return crossings;
}

std::vector<Vector2> GetCircleSegmentIntersection(const Circle& circle, std::span<const Vector2> points) {
  std::vector<Vector2> crossings;
  for (std::size_t i = 0; i + 1 < points.size(); ++i) {
    std::ranges::copy(GetCircleSegmentIntersection(circle, points[i], points[i + 1]), std::back_inserter(crossings));
  }
  return crossings;
}

// Considers only the points themselves, not the lines between them.
Vector2 GetClosestPoint(std::span<const Vector2> points, const Vector2& point) {
  if (points.empty()) return point;
  return std::ranges::min(points, {}, [&](const Vector2& one) { return SquaredLength(one - point); });
}
}  // namespace GeometryHelper
