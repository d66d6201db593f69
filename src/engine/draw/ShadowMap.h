#pragma once
#include <vector>

#include "engine/draw/CardName.h"
#include "engine/draw/WorldView.h"

// What the sun sees, as depths: whatever lies behind is in shadow.
class ShadowMap final {
 public:
  // Draws what casts the shadows of a view, seen along the sun's way, unless it holds them already. `ToShadow` is then
  // where a point of the world lies in it.
  void Draw(const WorldView& view);
  const Matrix4& ToShadow() const { return toShadow; }
  // The part of the map that holds the casters: least x and y, then most, from 0 to 1.
  const Vector4& Covered() const { return covered; }
  unsigned Name() const { return *texture; }

 private:
  static constexpr int Side = 1024;
  void Make();
  void Frame(const WorldView& view);

  CardTexture texture;
  CardFramebuffer framebuffer;
  Matrix4 toShadow{1};
  Vector4 covered{0};
  Rect used;  // the texels that aren't clear
  std::vector<ShadowCaster> drawn;
  Quaternion drawnSun{1, 0, 0, 0};
};
