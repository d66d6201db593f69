#pragma once
#include <optional>

#include "engine/object/Transform.h"

class Terrain;
struct Ray;

// The limits of the aim. Positions are in the engine's axes; lengths are horizontal, in feet.
namespace AimRules {
inline constexpr float maxDistance = 1200;
inline constexpr float minDistanceInVenue = 60;

// Returns the ground point that a ray hits, moved into the allowed distance from the ball, or nothing if the ray has no
// finite end.
std::optional<Vector3> FindAimPoint(const Terrain& terrain, const Ray& ray, const Vector3& ball, float minDistance);
}  // namespace AimRules
