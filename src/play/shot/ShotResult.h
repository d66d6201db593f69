#pragma once
#include <memory>
#include <string>

#include "play/shot/ShotParameters.h"

// A shot that was played.
struct ShotResult {
  std::shared_ptr<const ShotParameters> shotParameters;  // as they were at the hit
  std::string trailEffectOverride;                       // in place of the ball's own trail
};
