#pragma once
#include "play/world/camera/CameraChange.h"

struct HoleViews;
struct ShotFlight;

// The cuts of a shot at the green: before the ball comes down, while it rolls out, and when it lies still.
namespace ApproachCameraPlan {
CameraChanges GetApproachCameraChanges(const HoleViews& hole, const ShotFlight& flight);
}
