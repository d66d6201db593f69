#pragma once
#include "engine/draw/CardName.h"
#include "engine/object/Transform.h"

// What the sun sees, as depths: whatever lies behind is in shadow.
class ShadowMap final {
 public:
  // Begins drawing what lies around `center`, seen along the sun's way. `ToShadow` is then where a point of the world
  // lies in it.
  void Begin(const Vector3& center, float radius, const Quaternion& sun);
  const Matrix4& ToShadow() const { return toShadow; }
  unsigned Name() const { return *texture; }

 private:
  static constexpr int Side = 2048;
  void Make();

  CardTexture texture;
  CardFramebuffer framebuffer;
  Matrix4 toShadow{1};
};
