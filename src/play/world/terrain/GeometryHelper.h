#pragma once
#include <optional>
#include <span>
#include <vector>

#include "engine/object/Transform.h"

// Geometry on the ground, mostly of a hole's midline.
namespace GeometryHelper {
struct NearestLinePoint {
  float t = 0;  // 0 at the start of its segment, 1 at the end
  Vector2 point{0};
  int segment = 0;  // the index of the segment's first point
};
struct Circle {
  Vector2 center{0};
  float radius = 0;
};

NearestLinePoint GetNearestPointOnSegment(const Vector2& point, const Vector2& a, const Vector2& b);
// Returns the first of several equally near points, or empty for fewer than two `points`.
std::optional<NearestLinePoint> GetNearestPointOnSegments(const Vector2& point, std::span<const Vector2> points);

std::vector<Vector2> GetCircleSegmentIntersection(const Circle& circle, const Vector2& a, const Vector2& b);
std::vector<Vector2> GetCircleSegmentIntersection(const Circle& circle, std::span<const Vector2> points);

Vector2 GetClosestPoint(std::span<const Vector2> points, const Vector2& point);  // returns `point` if `points` is empty
}  // namespace GeometryHelper
