#pragma once
#include <memory>

#include "engine/draw/Rect.h"
#include "engine/ui/templates/TemplateParts.h"

class Terrain;

// A mesh that lies on the ground around its object, and is level near the object itself. It catches shadows.
class TerrainMesh final : public TemplateParts {
 public:
  Rect extents;  // along the object's own x and z
  std::shared_ptr<const Terrain> terrain;
  bool rebuild = false;  // set after changing the two members above or moving the object

  void UpdateMesh();

  void Created() override;
  void LateUpdate() override;
  int LateUpdateOrder() const override { return 110; }  // after RenderObjectController, which may set `rebuild`

 private:
  Vector3 CornerAt(const Vector2& place, const Matrix4& toLocal) const;

  Value<Vector4> firstExtents{this, "extents", {-5, -5, 10, 10}};  // x, z, width, depth
  Value<float> cellSize{this, "cellSize", 1};
  Value<float> constantRadius{this, "constantRadius", 0};  // the mesh is level within this distance
  Value<float> constantElevation{this, "constantElevation", 0};
  Value<float> blendRadius{this, "blendRadius", 0};  // the mesh follows the ground beyond this distance
};
