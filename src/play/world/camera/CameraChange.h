#pragma once
#include <optional>
#include <vector>

#include "engine/object/Object.h"
#include "play/world/CoverageDef.h"

class CoverageLoader;

// A cut to another view while the ball flies.
struct CameraChange {
  float time = 0;  // of the flight
  CoverageDef coverageDef;
  std::optional<CoverageDef> fallbackCoverageDef = {};  // for when the first can't be shown
  Ref<CoverageLoader> coverageLoader = {};
  std::vector<CoverageDef> ruledOut = {};  // planned before, but a tree hides the ball in them
};
using CameraChanges = std::vector<CameraChange>;  // in the order in which they are used
