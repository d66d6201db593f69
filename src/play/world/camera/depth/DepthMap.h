#pragma once
#include <vector>

#include "engine/draw/Picture.h"
#include "engine/object/Transform.h"

// How far the scenery of a view reaches, coarsely: enough to tell whether a tree hides a ball.
class DepthMap {
 public:
  DepthMap() = default;  // of no view: it hides nothing
  explicit DepthMap(const Picture& depth);

  // `place` is what `CoverageDef::GetNormalizedImagePosition` answers. What has gaps there hides nothing.
  bool Hides(const Vector3& place) const;

 private:
  int columns = 0, rows = 0;
  std::vector<float> farthest;  // of the pixels in each cell, in feet
};
