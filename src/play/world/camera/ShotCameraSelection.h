#pragma once
#include "play/world/camera/CameraChange.h"
#include "play/world/camera/HoleViews.h"
#include "play/world/camera/ShotFlight.h"

// Plans the camera cuts of a shot. This happens once, because the whole trajectory is known before it is shown.
struct ShotCameraSelection {
  static ShotCameraSelection Create(const ShotResult& shotResult, const CoverageDef& avatarCoverageDef);

  HoleViews hole;
  ShotFlight flight;
  const CoverageDef& avatarCoverageDef;  // the golfer's view before the shot; the fallback for putts
  const CoverageDef& activeCoverageDef;  // currently on the screen

  CameraChanges GetCameraChanges() const;              // empty: the view stays
  CameraChanges ChooseCameraChanges() const;           // for a drive, an approach or a putt
  void KeepBallInSight(CameraChanges& changes) const;  // adds a cut if the resting ball would be hidden
  const CoverageDef* FindViewOfRest(const std::vector<CoverageDef>& except) const;  // the nearest that shows the ball
};
