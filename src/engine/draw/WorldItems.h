#pragma once
#include <vector>

#include "engine/draw/Mesh.h"

class Camera;
class Material;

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
};

bool IsInView(const Matrix4& worldToScreen, const Bounds& bounds);
std::vector<WorldItem> ItemsFor(const Camera& camera, const Matrix4& worldToScreen);  // in the order of drawing
