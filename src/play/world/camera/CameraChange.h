#pragma once
#include <optional>
#include <vector>

#include "engine/object/Object.h"
#include "play/world/CoverageDef.h"

class CoverageLoader;

// A cut to another view while the ball flies.
struct CameraChange {
  float time = 0;  // seconds since the hit
  CoverageDef coverageDef;
  std::optional<CoverageDef> fallbackCoverageDef = {};  // used if `coverageDef` can't be shown
  Ref<CoverageLoader> coverageLoader = {};
  std::vector<CoverageDef> ruledOut = {};  // rejected views, in which a tree hides the ball
};
using CameraChanges = std::vector<CameraChange>;  // in the order in which they are used
