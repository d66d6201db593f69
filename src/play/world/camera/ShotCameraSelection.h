#pragma once
#include "play/world/camera/CameraChange.h"
#include "play/world/camera/HoleViews.h"
#include "play/world/camera/ShotFlight.h"

// Plans the cuts of a flight. The whole way of the ball is known before it is shown, so this happens once.
struct ShotCameraSelection {
  static ShotCameraSelection Create(const ShotResult& shotResult, const CoverageDef& avatarCoverageDef);

  HoleViews hole;
  ShotFlight flight;
  const CoverageDef& avatarCoverageDef;  // showed the player at the ball; putts fall back on it
  const CoverageDef& activeCoverageDef;  // is on the screen

  CameraChanges GetCameraChanges() const;              // none: the view stays
  CameraChanges ChooseCameraChanges() const;           // for a drive, an approach or a putt
  void KeepBallInSight(CameraChanges& changes) const;  // at its rest, by a further cut if need be
  const CoverageDef* FindViewOfRest(const std::vector<CoverageDef>& except) const;  // the nearest that shows the ball
};
