#pragma once
#include <optional>

#include "core/config/MobileConfigPlay.h"
#include "play/world/camera/CameraChange.h"
#include "play/world/camera/HoleViews.h"

struct ShotResult;
struct Trajectory;

// Plans the cuts of a flight. The whole way of the ball is known before it is shown, so this happens once.
struct ShotCameraSelection {
  static ShotCameraSelection Create(const ShotResult& shotResult, const CoverageDef& avatarCoverageDef);

  HoleViews hole;
  const ShotResult& shotResult;
  const CoverageDef& avatarCoverageDef;  // showed the player at the ball; putts fall back on it
  const CoverageDef& activeCoverageDef;  // is on the screen

  // In feet and seconds. These hold when the configuration has none.
  MobileConfig::CameraSelectionVars puttVars{.reversePuttMaxAerialDistance = 60,
                                             .reversePuttMinAerialHeightDifference = 3,
                                             .forwardPuttStartToPinThreshold = 25,
                                             .forwardPuttHalfwayCoverageHoldTime = 0.6f,
                                             .forwardPuttShortDistancePassPinToCut = 4,
                                             .forwardPuttMaxAerialDistance = 60,
                                             .forwardPuttMinAerialHeightDifference = 3};

  CameraChanges GetCameraChanges() const;     // none: the view stays
  CameraChanges ChooseCameraChanges() const;  // one of the next three
  CameraChanges GetNormalCameraChanges() const;
  CameraChanges GetApproachCameraChanges() const;
  CameraChanges GetPuttingCameraChanges() const;
  void KeepBallInSight(CameraChanges& changes) const;  // at its rest, by a further cut if need be
  const CoverageDef* FindViewOfRest(const std::vector<CoverageDef>& except) const;  // the nearest that shows the ball

  Vector3 StartPosition() const;
  Vector3 FinalPosition() const;
  Vector3 PositionAt(float time) const;

  // In seconds of the flight
  struct FlightTimes {
    float apex = 0, bounce = 0, duration = 0;
  };
  FlightTimes GetFlightTimes() const;

  struct NormalCuts {
    std::optional<float> apex, bounce;
  };
  static NormalCuts GetNormalCameraChangeTimes(const FlightTimes& flight);  // by chance, within their windows

  struct ApproachCuts {
    std::optional<float> bounce, resolve;  // before the ball comes down, and while it rolls out
    float scorecard = 0;                   // when it lies still
  };
  static ApproachCuts GetApproachCameraChangeTimes(const FlightTimes& flight);
};
