#pragma once
#include <string>

#include "play/aim/SwingType.h"

// The shot being prepared by one player.
struct ShotParameters {
  std::string clubId, ballSetId;
  float power = 1;  // per cent
  AccuracyRegion accuracyRegion = AccuracyRegion::Center;
  std::string startSurfaceId = "Tee";
  float startSurfaceDepth = 0;  // of the ball in that ground, in per cent
  SwingType swingType = SwingType::Full;
};
