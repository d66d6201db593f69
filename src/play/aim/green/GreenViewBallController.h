#pragma once
#include "engine/scene/TrailRenderer.h"
#include "engine/ui/templates/TemplateParts.h"

class PuttGreen;

// One of the balls that are dropped onto the model of the green. It falls, rolls downhill and leaves a trail.
class GreenViewBallController final : public TemplateParts {
 public:
  void Init(PuttGreen* onGreen, const Vector3& startPos, const Vector3& startForce);
  void ResetPosition();  // and lets the ball fall
  void StopPhysics();

  void Update() override;
  void LateUpdate() override;

 private:
  void Move(Vector3& place, float seconds);
  Vector3 SlopeAt(const Vector3& place) const;

  Part<GameObject> plane{this, "plane"};  // its picture
  Part<TrailRenderer> trail{this, "trail"};
  Value<float> radius{this, "radius", 0.1f};
  Value<float> drag{this, "drag", 2};  // decay rate of a rolling ball's speed per second, on the fastest green

  Weak<PuttGreen> green;
  Vector3 startingPosition{0}, startingForce{0}, velocity{0};
  bool isFree = false;
};
