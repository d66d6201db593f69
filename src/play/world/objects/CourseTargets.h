#pragma once
#include <memory>

#include "engine/object/Object.h"
#include "engine/object/Routine.h"
#include "engine/object/Transform.h"

struct ShotParameters;
struct ShotResult;

// What a mode of play adds to the hole to be hit: the targets of a range, or rings around the pin. The hole's scene and
// the flight of the ball lead it through each shot.
class CourseTargets : public Component {
 public:
  using Shot = std::shared_ptr<ShotParameters>;
  static Ref<CourseTargets> CreateForRound();  // none where only the hole counts

  virtual void SetupShot(const Shot& /*shot*/) {}
  virtual void BeginShotSetup(const Shot& shot) = 0;
  virtual void EndShotSetup(const Shot& /*shot*/) {}
  virtual void ShowAim(bool /*isShown*/) {}  // which of them is aimed at

  virtual void OnLaunch(const ShotResult& /*shot*/) {}
  virtual void FollowBall(const Vector3& /*ball*/) {}  // in each frame of its flight
  virtual void OnFirstBounce(const ShotResult& /*shot*/) {}
  virtual Routine JudgeShot(std::shared_ptr<const ShotResult> shot) = 0;  // as the ball has come to rest
};
