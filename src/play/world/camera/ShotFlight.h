#pragma once
#include "engine/object/Transform.h"

struct ShotResult;
struct Trajectory;

// The complete trajectory of a shot, for planning its cameras. Positions are in the engine's axes, times in seconds
// since the launch.
struct ShotFlight {
  const ShotResult& shotResult;

  const Trajectory& Path() const;
  Vector3 StartPosition() const;
  Vector3 FinalPosition() const;
  Vector3 PositionAt(float time) const;

  struct Times {
    float apex = 0, bounce = 0, duration = 0;  // `bounce` equals `duration` if the ball only rolls
  };
  Times GetTimes() const;
};
