#pragma once
#include <vector>

#include "engine/draw/Mesh.h"
#include "engine/draw/Rect.h"
#include "engine/draw/ShownValues.h"

class Camera;

// A mesh, or a part of it, that a camera sees.
struct WorldItem {
  Mesh* mesh = nullptr;
  Material* material = nullptr;
  std::size_t part = 0;
  Matrix4 toWorld{1};
  bool receivesShadows = true;
  int layer = 0;
  int queue = 2000;
  float distance = 0;  // from the camera
  std::size_t order = 0;
  std::uint32_t shape = 0;  // checksum of the mesh's contents
  ShownValues values;
  Rect area;                     // the pixels of the target that it may colour
  std::vector<Rect> areas;       // the same, split into tighter parts
  std::vector<Bounds> surfaces;  // world-space bounds on which shadows may fall
  bool hasEdges = true;          // needs multisampling
  bool changesByItself = false;

  bool IsStill(const WorldItem& before) const;  // whether both look the same
};

std::uint32_t SumOf(const Mesh& mesh);

bool IsInView(const Matrix4& worldToScreen, const Bounds& bounds);
// The pixels that a box in the world may colour. `pixels` is where the camera's picture lies in its target.
Rect PixelsOf(const Matrix4& worldToScreen, const Bounds& bounds, const Rect& pixels);
// In the order of drawing.
std::vector<WorldItem> ItemsFor(const Camera& camera, const Matrix4& worldToScreen, const Rect& pixels);
