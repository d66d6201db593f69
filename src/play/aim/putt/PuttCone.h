#pragma once
#include <span>
#include <vector>

#include "engine/draw/Color.h"
#include "engine/object/Component.h"
#include "engine/object/Transform.h"

class Material;
class MeshRenderer;

// A ribbon on the green along a putt's path. Both corners of each point lie on the path; its shader pushes them apart,
// the more the further the ball has rolled. It shares its object with a MeshRenderer.
class PuttCone final : public Component {
 public:
  static constexpr float kTrailAlpha = 0.25F;

  static std::vector<Vector3> GetTangents(std::span<const Vector3> points);  // level, to the right of each point

  float UpdateMesh(std::span<const Vector3> points);  // at least two, in the scene; answers the length of the line
  void ClearMesh();
  void SetDiscRadius(float radius);
  void SetTrailColor(const Color& color, float alpha = kTrailAlpha);

 private:
  MeshRenderer& Renderer() const;
  Material& Look() const;
};
