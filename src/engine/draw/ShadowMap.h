#pragma once
#include <vector>

#include "engine/draw/CardName.h"
#include "engine/object/Transform.h"

class Camera;
class MeshRenderer;

// What the sun sees, as depths: whatever lies behind is in shadow.
class ShadowMap final {
 public:
  // Draws what casts shadows near the camera, seen along the sun's way; false when there is nothing. `ToShadow` is then
  // where a point of the world lies in it.
  bool Draw(const Camera& camera, const Quaternion& sun);
  const Matrix4& ToShadow() const { return toShadow; }
  // The part of the map that holds the casters: least x and y, then most, from 0 to 1.
  const Vector4& Covered() const { return covered; }
  unsigned Name() const { return *texture; }

 private:
  static constexpr int Side = 1024;
  void Make();
  void Frame(const std::vector<const MeshRenderer*>& casters, const Quaternion& sun);

  CardTexture texture;
  CardFramebuffer framebuffer;
  Matrix4 toShadow{1};
  Vector4 covered{0};
};
