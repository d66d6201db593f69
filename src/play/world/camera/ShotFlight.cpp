/*
 * Reads the key moments and places of a shot from its trajectory and converts positions from the
 * server's axes to the engine's.
 */
#include "play/world/camera/ShotFlight.h"

#include "core/util/MathHelper.h"
#include "play/shot/ShotResult.h"

const Trajectory& ShotFlight::Path() const { return shotResult.trajectory; }

Vector3 ShotFlight::StartPosition() const {
  return MathHelper::JexToEnginePosition(shotResult.shotParameters->startPos);
}

Vector3 ShotFlight::FinalPosition() const { return MathHelper::JexToEnginePosition(Path().FinalPosition()); }

Vector3 ShotFlight::PositionAt(float time) const {
  return MathHelper::JexToEnginePosition(Path().GetPositionAtTime(time));
}

ShotFlight::Times ShotFlight::GetTimes() const {
  const float firstBounce = Path().GetBounceTime(0), duration = Path().Duration();
  // Without a bounce the time is negative, and the end of the roll takes its place, which also
  // bounds the search for the apex.
  const float bounce = firstBounce < 0 ? duration : firstBounce;
  return {.apex = Path().GetApexTime(bounce), .bounce = bounce, .duration = duration};
}
