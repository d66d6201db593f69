#pragma once
#include "engine/draw/Color.h"
#include "engine/draw/Rect.h"

class Texture;

// Shared by the grids on the ground.

// The whole cells that fit into an area. Its y is the z of the world.
struct GridExtent {
  static constexpr int maxCells = 200;  // each way
  int minX = 0, minY = 0, dx = 0, dy = 0;

  static GridExtent Of(const Rect& area, float cellSize, const Vector2& offset);  // without a cell size: no cells
  int VertexCount() const { return (dx + 1) * (dy + 1); }
  int GetVertexIndex(int ix, int iy) const { return ix + iy * (dx + 1); }
  bool IsBorder(int ix, int iy) const { return ix == 0 || iy == 0 || ix == dx || iy == dy; }
};

// The area of a putt's grid: ball and pin with a margin, in coordinates relative to the camera and its direction.
struct PuttArea {
  Rect area;
  bool isCut = false;  // limited to `maxDepth`; needs cells of twice the size

  static PuttArea Of(const Vector3& ball, const Vector3& pin, float margin, float maxDepth);
};

// Returns the colour at `share` of a readable gradient's width, rounded to whole bytes.
Color SampleGradient(const Texture& gradient, float share);
