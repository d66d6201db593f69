#pragma once
#include <vector>

#include "play/world/camera/HoleViews.h"

// Chooses views of a hole for a shot that is about to be played. The Find functions return null if no view is suitable.
struct CameraSelection {
  static CameraSelection Create();  // for the shot that is being set up

  HoleViews hole;
  Vector3 avatarPosition{0}, aimPosition{0};

  const CoverageDef* FindAvatarView() const;           // the better one of the next two
  const CoverageDef* FindAvatarGroundForward() const;  // from behind the golfer towards the pin
  const CoverageDef* FindAvatarGreenReverse() const;   // from near the pin back to the golfer
  const CoverageDef* FindReversePuttCamera() const;
  const CoverageDef* FindAerialZoomCamera() const;

  // The views that the player can walk through on the green, in their order round the pin.
  std::vector<CoverageDef> GetGreenRotationCameras(const CoverageDef& defaultForwardCamera) const;
};
