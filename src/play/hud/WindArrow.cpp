/*
 * Keeps the arrow right for the current camera: a new wind or camera shot recalculates the base
 * angle, and each frame adds the gust to it.
 */
#include "play/hud/WindArrow.h"

#include "core/util/MathHelper.h"
#include "engine/data/SmoothNoise.h"
#include "engine/object/Clock.h"
#include "engine/object/GameObject.h"
#include "play/world/camera/GameCamera.h"

void WindArrow::Created() {
  if (GameCamera* camera = GameCamera::Instance()) {
    camera->onCoverageActivated.Add(this, [this](GameCamera*) { TurnToCamera(); });
  }
}

void WindArrow::Show(float direction, float jitter) {
  windDirection = direction;
  windDirectionJitMagnitude = jitter;
  TurnToCamera();
}

void WindArrow::TurnToCamera() {
  const GameCamera* camera = GameCamera::Instance();
  // Without a camera or an active shot, the heading counts as 0.
  const float heading = camera && camera->activeCoverageDef ? camera->activeCoverageDef->cameraPos.EulerAngles().y : 0;
  windDirectionBase = MathHelper::GetRelativeAngle(heading, windDirection);
}

void WindArrow::Update() {
  // Noise from 0 to 1 becomes -1 to 1. With base 30, jitter 10 and noise 0.75, the gust is 0.5 and
  // the arrow stands 35 degrees clockwise, hence the minus sign.
  const float gust = 2 * PerlinNoise(float(Clock::Time()), 0) - 1;
  gameObject->transform.SetLocalEulerAngles({0, 0, -(windDirectionBase + windDirectionJitMagnitude * gust)});
}
