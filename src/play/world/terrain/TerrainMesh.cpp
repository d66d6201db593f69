/*
 * Lays a grid of vertices over a rectangle around the object and moves each to the height of the
 * ground, in the object's local space. `LateUpdate` rebuilds at most once a frame, however often
 * `rebuild` was set.
 */
#include "play/world/terrain/TerrainMesh.h"

#include "engine/draw/MeshRenderer.h"
#include "engine/scene/Shapes.h"
#include "play/world/terrain/Terrain.h"

void TerrainMesh::Created() {
  extents = Rect::FromSize({firstExtents->x, firstExtents->y}, {firstExtents->z, firstExtents->w});
  // The size is a divisor in `UpdateMesh`.
  if (cellSize <= 0) cellSize = 1;
}

void TerrainMesh::LateUpdate() {
  if (std::exchange(rebuild, false)) UpdateMesh();
}

void TerrainMesh::UpdateMesh() {
  if (!terrain || extents.IsEmpty()) return;
  // Rounding up covers the whole extents: a width of 10 with cells of 3 gives 4 columns, the last
  // ending at 12.
  const int columns = int(std::ceil(extents.Width() / cellSize)), rows = int(std::ceil(extents.Height() / cellSize));
  const Matrix4 toLocal = gameObject->transform.ToLocal();
  MeshRenderer* renderer = PartOf<MeshRenderer>(gameObject);
  if (!renderer->mesh) renderer->mesh = New<Mesh>();
  MeshData& mesh = renderer->mesh->Change() = {};
  for (int row = 0; row <= rows; ++row) {
    for (int column = 0; column <= columns; ++column) {
      mesh.positions.push_back(CornerAt(extents.min + Vector2(column, row) * *cellSize, toLocal));
      mesh.coordinates.push_back(Vector2(column, row) / Vector2(columns, rows));
    }
  }
  mesh.parts = {Shapes::GridTriangles(columns, rows)};
}

Vector3 TerrainMesh::CornerAt(const Vector2& place, const Matrix4& toLocal) const {
  const float radius = glm::length(place);
  if (radius < constantRadius) return {place.x, *constantElevation, place.y};
  const Vector3 ground = terrain->GetGroundPoint(gameObject->transform.TransformPoint({place.x, 0, place.y}));
  Vector3 corner = toLocal * Vector4(ground, 1);
  // With radii 2 and 6, a corner at 3 takes a quarter of the ground's height. The divisor is
  // positive, as this radius lies between the two.
  if (radius < blendRadius) {
    corner.y = std::lerp(*constantElevation, corner.y, (radius - constantRadius) / (blendRadius - constantRadius));
  }
  return corner;
}
