/*
 * Simulates a ball that drops onto the green's model and rolls along its slope. Init places it at
 * rest, ResetPosition sets it free, and StopPhysics brings it back and ends its trail. While it is
 * free, Update moves it over the surface that PuttGreen reports, and LateUpdate turns its picture
 * and lengthens the trail.
 */
#include "play/aim/green/GreenViewBallController.h"

#include "engine/object/Clock.h"
#include "play/aim/green/PuttGreen.h"
#include "play/world/camera/GameCamera.h"

void GreenViewBallController::Init(PuttGreen* onGreen, const Vector3& startPos, const Vector3& startForce) {
  green = onGreen;
  startingPosition = startPos;
  startingForce = startForce;
  StopPhysics();
}

void GreenViewBallController::StopPhysics() {
  trail->time = 0;
  trail->SetEnabled(false);
  gameObject->transform.SetPosition(startingPosition);
  velocity = {0, 0, 0};
  isFree = false;
}

void GreenViewBallController::ResetPosition() {
  isFree = true;
  gameObject->transform.SetPosition(startingPosition);
}

// Moves in small steps, so that the path doesn't depend on the frame rate.
void GreenViewBallController::Update() {
  const auto seconds = float(Clock::DeltaTime());
  if (!isFree || seconds <= 0) return;
  // No step is longer than 1/50 s: a frame of 0.033 s gives ceil(1.65) = 2 steps of 0.0165 s.
  const int steps = int(std::ceil(seconds * 50));
  Vector3 place = gameObject->transform.Position();
  for (int step = 0; step < steps; ++step) Move(place, seconds / float(steps));
  gameObject->transform.SetPosition(place);
}

// Returns how much the surface rises per foot along x and z.
Vector3 GreenViewBallController::SlopeAt(const Vector3& place) const {
  const auto riseAlong = [&](const Vector3& way) {
    const auto ahead = green->SurfaceAt(place + way / 2.0f), behind = green->SurfaceAt(place - way / 2.0f);
    // Where one of the two points lies off the grid, the ground counts as level.
    return ahead && behind ? *ahead - *behind : 0;
  };
  return {riseAlong({1, 0, 0}), 0, riseAlong({0, 0, 1})};
}

void GreenViewBallController::Move(Vector3& place, float seconds) {
  constexpr float gravity = 32.17f;
  constexpr float rollingShare = 5.0f / 7;  // the rest of the acceleration goes into the ball's rotation
  constexpr float deepest = 0.5f;           // a ball further below the surface has fallen past the model
  // The starting force acts as a constant acceleration in every step, not as a single push.
  velocity += (startingForce - Vector3(0, gravity, 0)) * seconds;
  const float before = place.y;
  place += velocity * seconds;

  const std::optional<float> surface = green->SurfaceAt(place);
  if (!surface) trail->SetEnabled(false);
  // The height before the step decides whether a ball has fallen past. With the surface at 0, one
  // that goes from 0.05 to -0.6 in a step is still lifted back, but one that began at -0.6 keeps
  // falling.
  if (!surface || place.y > *surface + radius || before < *surface - deepest) return;
  place.y = *surface + radius;
  const Vector3 slope = SlopeAt(place);
  // A rise of 0.1 per foot slows or speeds the ball by 0.1 * 32.17 * 5/7, about 2.3 feet per
  // second squared.
  velocity -= slope * (gravity * rollingShare * seconds);
  velocity *= std::exp(-drag * (1 + 2 * green->staticFriction) * seconds);
  // Replaces the falling speed gathered so far. Downhill the ball follows the slope; uphill it
  // gets 0, and the line that sets `place.y` raises it instead.
  velocity.y = std::min(velocity.x * slope.x + velocity.z * slope.z, 0.0f);
  trail->SetEnabled(true);
}

void GreenViewBallController::LateUpdate() {
  if (!isFree) return;
  if (const GameCamera* camera = GameCamera::Instance()) {
    plane->transform.LookAt(plane->transform.Position() + camera->gameObject->transform.Forward());
  }
  // Grows from the 0 set by StopPhysics by the time the trail has been on.
  if (trail->IsEnabled()) trail->time += float(Clock::DeltaTime());
}
