#pragma once
#include "play/world/camera/CameraChange.h"

struct HoleViews;
struct ShotFlight;

// The cuts of a putt: halfway to the hole, and when the ball has run past it.
namespace PuttCameraPlan {

struct Shown {
  const CoverageDef& avatarCoverageDef;  // the golfer's view before the shot; the fallback for missing views
  const CoverageDef& activeCoverageDef;  // currently on the screen
};
CameraChanges GetPuttingCameraChanges(const HoleViews& hole, const ShotFlight& flight, const Shown& shown);

}  // namespace PuttCameraPlan
