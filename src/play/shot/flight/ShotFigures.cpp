#include "play/shot/flight/ShotFigures.h"

#include "core/util/MathHelper.h"
#include "play/shot/ShotResult.h"
#include "play/texts/UnitHelper.h"

ShotFigures::ShotFigures(const ShotResult& shot)
    : power(int(shot.shotParameters->power)),
      spin(int(shot.shotParameters->spinY * 100)),
      start(shot.shotParameters->startPos),
      bounceStartPos(shot.trajectory.GetPositionAtTime(shot.trajectory.GetBounceTime(0))),
      apexTime(shot.trajectory.GetApexTime(0)),
      bounceTime(shot.trajectory.GetBounceTime(0)) {}

void ShotFigures::Follow(float time, const Vector3& ball, bool hasBounced) {
  const auto yardsFrom = [&](const Vector3& place) {
    return MathHelper::RoundToTheRightInt(UnitHelper::FeetToYards(MathHelper::GetDistanceXY(place, ball)));
  };
  if (!apexReached) apex = int(UnitHelper::FeetToYards(ball.z - start.z));
  apexReached = time >= apexTime;
  if (!hasBounced) {
    carry = yardsFrom(start);
  } else if (bounceTime > 0) {
    roll = yardsFrom(bounceStartPos);
  }
}
