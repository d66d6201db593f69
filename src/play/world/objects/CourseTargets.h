#pragma once
#include <memory>

#include "engine/object/Object.h"
#include "engine/object/Routine.h"
#include "engine/object/Transform.h"

struct ShotParameters;
struct ShotResult;

// The targets that a game mode adds to the hole, such as those of a range or rings around the pin. The scene and the
// ball's flight call these functions during each shot.
class CourseTargets : public Component {
 public:
  using Shot = std::shared_ptr<ShotParameters>;
  static Ref<CourseTargets> CreateForRound();  // null if the mode has no targets

  virtual void SetupShot(const Shot& /*shot*/) {}
  virtual void BeginShotSetup(const Shot& shot) = 0;
  virtual void EndShotSetup(const Shot& /*shot*/) {}
  virtual void ShowAim(bool /*isShown*/) {}  // highlights the target that is aimed at

  virtual void OnLaunch(const ShotResult& /*shot*/) {}
  virtual void FollowBall(const Vector3& /*ball*/) {}  // called in each frame of the flight
  virtual void OnFirstBounce(const ShotResult& /*shot*/) {}
  virtual Routine JudgeShot(std::shared_ptr<const ShotResult> shot) = 0;  // called when the ball has come to rest
};
