#pragma once
#include <vector>

#include "engine/draw/Picture.h"
#include "engine/object/Transform.h"

// A coarse depth map of a view, to tell whether a tree hides a ball.
class DepthMap {
 public:
  DepthMap() = default;  // hides nothing
  explicit DepthMap(const Picture& depth);

  // `place` comes from `CoverageDef::GetNormalizedImagePosition`. Scenery with gaps there hides nothing.
  bool Hides(const Vector3& place) const;

 private:
  int columns = 0, rows = 0;
  std::vector<float> farthest;  // largest depth in each cell, in feet
};
