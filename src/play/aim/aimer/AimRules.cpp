/*
 * Turns a ray into an aim point on the ground: a hit within range is used as it is, and other
 * finite points are moved along their line from the ball.
 */
#include "play/aim/aimer/AimRules.h"

#include <algorithm>
#include <limits>

#include "core/util/MathHelper.h"
#include "engine/draw/Camera.h"
#include "play/world/terrain/Terrain.h"

std::optional<Vector3> AimRules::FindAimPoint(const Terrain& terrain, const Ray& ray, const Vector3& ball,
                                              float minDistance) {
  Vector3 point = ray.origin;
  const bool isHit = terrain.GetIntersectionPoint(ray, point, std::numeric_limits<float>::infinity());
  const float distance = MathHelper::GetDistanceXZ(ball, point);
  if (!std::isfinite(distance)) return {};
  if (isHit && distance >= minDistance && distance < maxDistance) return point;

  // Dividing by the horizontal distance gives one foot of horizontal travel per unit, so a hit at
  // 30 feet with a minimum of 60 moves out to 60. A point on the ball itself has no direction and
  // stays there.
  const Vector3 direction = distance > 1e-5f ? (point - ball) / distance : Vector3(0);
  return terrain.GetGroundPoint(ball + direction * std::clamp(distance, minDistance, maxDistance));
}
