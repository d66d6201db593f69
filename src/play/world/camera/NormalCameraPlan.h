#pragma once
#include "play/world/camera/CameraChange.h"
#include "play/world/camera/ShotFlight.h"

struct HoleViews;

// The cuts of a shot that isn't played at the green: one near the top of the flight, and one around the landing.
namespace NormalCameraPlan {

struct Cuts {
  std::optional<float> apex, bounce;
};
Cuts GetNormalCameraChangeTimes(const ShotFlight::Times& flight);  // random times within their windows

CameraChanges GetNormalCameraChanges(const HoleViews& hole, const ShotFlight& flight);

}  // namespace NormalCameraPlan
