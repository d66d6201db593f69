#pragma once
#include <vector>

#include "engine/draw/CardName.h"
#include "engine/draw/WorldView.h"

// The depths that the sun sees. Points behind them are in shadow.
class ShadowMap final {
 public:
  // Draws the shadow casters of a view as seen from the sun, unless the map already holds them. Afterwards `ToShadow`
  // converts world positions to positions in the map.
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
