/*
 * Computes the box that a mesh fills in the world, and lists renderers and lights in WorldParts
 * while they are enabled.
 */
#include "engine/draw/MeshRenderer.h"

#include "engine/draw/Light.h"
#include "engine/draw/WorldPass.h"
#include "engine/object/GameObject.h"

Bounds MeshRenderer::WorldExtent() const {
  if (!mesh) return {};
  const Bounds& own = mesh->Extent();
  const Matrix4& toWorld = gameObject->transform.ToWorld();
  const Vector3 center = toWorld * Vector4(own.Center(), 1);
  Vector3 half(0);
  // Absolute values keep each axis's share positive, so the box still encloses a turned mesh: a
  // square of side 2 at 45 degrees gets sides of 2.83.
  for (int i = 0; i < 3; ++i) half += glm::abs(Vector3(toWorld[i])) * own.Size()[i] * 0.5f;
  return {center - half, center + half};
}

void MeshRenderer::Enabled() { WorldParts::Now().meshes.push_back(this); }
void MeshRenderer::Disabled() { std::erase(WorldParts::Now().meshes, this); }
void Light::Enabled() { WorldParts::Now().lights.push_back(this); }
void Light::Disabled() { std::erase(WorldParts::Now().lights, this); }
