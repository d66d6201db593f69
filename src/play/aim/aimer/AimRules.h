#pragma once
#include <optional>

#include "engine/object/Transform.h"

class Terrain;
struct Ray;

// Where the aim may go. Places are in the engine's axes, and lengths are feet over the ground.
namespace AimRules {
inline constexpr float maxDistance = 1200;
inline constexpr float minDistanceInVenue = 60;

// The ground that a ray points at, brought within reach of the ball. Nothing when the ray leads nowhere at all.
std::optional<Vector3> FindAimPoint(const Terrain& terrain, const Ray& ray, const Vector3& ball, float minDistance);
}  // namespace AimRules
