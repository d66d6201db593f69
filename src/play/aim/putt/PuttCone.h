#pragma once
#include <span>
#include <vector>

#include "engine/draw/Color.h"
#include "engine/object/Component.h"
#include "engine/object/Transform.h"

class Material;
class MeshRenderer;

// A ribbon on the green along a putt's path. Both corners of each point lie on the path; the shader moves them apart,
// further the longer the ball has rolled. Needs a MeshRenderer on the same object.
class PuttCone final : public Component {
 public:
  static constexpr float kTrailAlpha = 0.25F;

  static std::vector<Vector3> GetTangents(std::span<const Vector3> points);  // horizontal, to the right of each point

  float UpdateMesh(std::span<const Vector3> points);  // at least two points in world space; returns the line's length
  void ClearMesh();
  void SetDiscRadius(float radius);
  void SetTrailColor(const Color& color, float alpha = kTrailAlpha);

 private:
  MeshRenderer& Renderer() const;
  Material& Look() const;
};
