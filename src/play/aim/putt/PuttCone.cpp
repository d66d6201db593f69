/*
 * Builds the ribbon mesh for a putt's line and passes its end point and length to the material.
 * UpdateMesh takes a sideways direction for each point from GetTangents and stores it as the
 * normal, which the shader uses to give the ribbon its width.
 */
#include "play/aim/putt/PuttCone.h"

#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/object/GameObject.h"

// Keeps the previous side where the ball doesn't move.
static Vector3 PerpXZ(const Vector3& direction, const Vector3& previous) {
  // Leaves out the height, so the side is level even on a slope. A direction along z gives a side
  // along x.
  const Vector3 side(direction.z, 0, -direction.x);
  return glm::length(side) > 1e-5F ? glm::normalize(side) : previous;
}

std::vector<Vector3> PuttCone::GetTangents(std::span<const Vector3> points) {
  std::vector<Vector3> sides;
  // The direction from first to last point serves as the fallback for a ball that hasn't moved
  // yet.
  Vector3 side = PerpXZ(points.back() - points.front(), {1, 0, 0});
  for (std::size_t i = 0; i < points.size(); ++i) {
    // Uses the neighbours on both sides, which smooths bends; at the ends the point itself
    // replaces the missing one.
    side = PerpXZ(points[std::min(i + 1, points.size() - 1)] - points[i > 0 ? i - 1 : 0], side);
    sides.push_back(side);
  }
  return sides;
}

float PuttCone::UpdateMesh(std::span<const Vector3> points) {
  const std::vector<Vector3> sides = GetTangents(points);
  MeshData ribbon;
  std::vector<std::uint32_t>& indices = ribbon.parts.emplace_back().indices;
  float length = 0;
  for (std::uint32_t i = 0; i < points.size(); ++i) {
    if (i > 0) length += glm::distance(points[i - 1], points[i]);
    for (const float edge : {-1.0F, 1.0F}) {
      ribbon.positions.push_back(points[i]);
      ribbon.normals.push_back(sides[i]);
      ribbon.coordinates.emplace_back(edge, length);
    }
    if (i + 1 == points.size()) break;
    // Two triangles join this pair of corners to the next pair. For i = 1 they are 2, 4, 5 and 5,
    // 3, 2.
    for (const std::uint32_t corner : {0U, 2U, 3U, 3U, 1U, 0U}) indices.push_back(2 * i + corner);
  }
  Renderer().mesh->Change() = std::move(ribbon);
  Look().SetVector("_DiscPos", {points.back(), 0});
  Look().SetFloat("_PuttDistance", length);
  return length;
}

void PuttCone::ClearMesh() { Renderer().mesh->Change() = {}; }
void PuttCone::SetDiscRadius(float radius) { Look().SetFloat("_DiscRadius", radius); }
void PuttCone::SetTrailColor(const Color& color, float alpha) { Look().SetColor("_Color", color.WithAlpha(alpha)); }

MeshRenderer& PuttCone::Renderer() const { return *gameObject->Find<MeshRenderer>(); }
Material& PuttCone::Look() const { return *Renderer().materials.front(); }
