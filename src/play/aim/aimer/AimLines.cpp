#include "play/aim/aimer/AimLines.h"

#include <algorithm>

#include "core/util/MathHelper.h"
#include "play/aim/aimer/AimRules.h"
#include "play/aim/aimer/GridGeometry.h"
#include "play/world/terrain/Terrain.h"

static Vector3 UnitOrZero(const Vector3& vector) {
  const float length = glm::length(vector);
  return length > 1e-5f ? vector / length : Vector3(0);
}

// Joins a pair of corners with the next pair.
static void AddRibbonPiece(MeshData& mesh, std::uint32_t first) {
  auto& indices = mesh.parts.at(0).indices;
  indices.insert(indices.end(), {first, first + 2, first + 3, first + 3, first + 1, first});
}

float AimLines::Pull(float yards) {
  constexpr float minZAccel = -0.2f, maxZAccel = -3, maxDistance = 200;
  return std::lerp(minZAccel, maxZAccel, std::min(yards / maxDistance, 1.0f)) * maxDistance;
}

MeshData AimLines::Arc(const Vector3& start, const Vector3& aim, float pull, float width) {
  constexpr std::uint32_t segments = 19;
  const auto pointAt = [&](float t) { return glm::mix(start, aim, t) + Vector3(0, pull * t * (t - 1) / 2, 0); };
  const Vector3 side = UnitOrZero({aim.z - start.z, 0, start.x - aim.x});

  MeshData mesh{.parts = {{}}};
  for (std::uint32_t i = 0; i < segments; ++i) {
    const float from = float(i) / segments, to = float(i + 1) / segments;
    const Vector3 normal = glm::cross(UnitOrZero(pointAt(to) - pointAt(from)), side);
    for (const Vector2& at : {Vector2(from, 0), Vector2(from, 1), Vector2(to, 0), Vector2(to, 1)}) {
      mesh.positions.push_back(pointAt(at.x) + side * width * (at.y - 0.5f));
      mesh.coordinates.push_back(at);
      mesh.normals.push_back(normal);
    }
    AddRibbonPiece(mesh, 4 * i);
  }
  return mesh;
}

Vector3 AimLines::TurnStartToCamera(const Vector3& ball, const Vector3& aim, const Vector3& camera, float share) {
  const float fromBall = MathHelper::GetHeading(ball, aim);
  const float turn = MathHelper::GetRelativeAngle(fromBall, MathHelper::GetHeading(camera, aim));
  const float heading = glm::radians(fromBall + std::clamp(share, 0.0f, 1.0f) * turn);
  return aim - MathHelper::GetDistanceXZ(ball, aim) * Vector3(std::sin(heading), 0, std::cos(heading));
}

MeshData AimLines::PuttStrip(const Terrain& terrain, const Vector3& ball, const Vector3& aim, const Texture* gradient,
                             float range) {
  constexpr float feetPerSample = 2, fadePerSample = 0.1f;
  const float length = std::min(AimRules::maxDistance, MathHelper::GetDistanceXZ(ball, aim));
  const auto samples = std::uint32_t(std::max(std::ceil(length / feetPerSample), 2.0f));

  MeshData mesh{.parts = {{}}};
  float fade = 1;
  for (std::uint32_t i = 0; i < samples; ++i) {
    const Vector3 point = terrain.GetGroundPoint(glm::mix(ball, aim, float(i) / float(samples - 1)));
    if (!terrain.IsOnGreen(point)) fade = std::max(fade - fadePerSample, 0.0f);
    Color color = gradient ? SampleGradient(*gradient, (point.y - ball.y) / range * 0.5f + 0.5f) : colors::None;
    color.a *= fade;
    mesh.positions.insert(mesh.positions.end(), 2, point);
    mesh.colors.insert(mesh.colors.end(), 2, color);
    mesh.coordinates.insert(mesh.coordinates.end(), {{0, 0}, {1, 0}});
    if (i > 0) AddRibbonPiece(mesh, 2 * (i - 1));
  }
  return mesh;
}
