#pragma once
#include "engine/draw/Color.h"
#include "engine/draw/Rect.h"

class Texture;

// What the grids on the ground have in common.

// The whole cells that fit into an area. Its y is the z of the world.
struct GridExtent {
  static constexpr int maxCells = 200;  // each way
  int minX = 0, minY = 0, dx = 0, dy = 0;

  static GridExtent Of(const Rect& area, float cellSize, const Vector2& offset);  // without a cell size: no cells
  int VertexCount() const { return (dx + 1) * (dy + 1); }
  int GetVertexIndex(int ix, int iy) const { return ix + iy * (dx + 1); }
  bool IsBorder(int ix, int iy) const { return ix == 0 || iy == 0 || ix == dx || iy == dy; }
};

// What a putt's grid covers, in a space that stands at the camera and looks its way: ball and pin with a margin.
struct PuttArea {
  Rect area;
  bool isCut = false;  // it would reach `maxDepth` or further, and wants cells of twice the size

  static PuttArea Of(const Vector3& ball, const Vector3& pin, float margin, float maxDepth);
};

// The colour at a share of a readable gradient's width, in whole bytes.
Color SampleGradient(const Texture& gradient, float share);
