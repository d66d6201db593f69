#pragma once
#include "engine/object/Transform.h"

struct ShotResult;
struct Trajectory;

// The way of a ball that the plans of its cameras are made for: all of it is known before it is shown. Places are in
// the engine's axes, times in seconds of the flight.
struct ShotFlight {
  const ShotResult& shotResult;

  const Trajectory& Path() const;
  Vector3 StartPosition() const;
  Vector3 FinalPosition() const;
  Vector3 PositionAt(float time) const;

  struct Times {
    float apex = 0, bounce = 0, duration = 0;  // a ball that only rolls comes down where it stops
  };
  Times GetTimes() const;
};
