/*
 * Enlarges the ball in each late update in proportion to its depth before the camera, with a
 * factor of at least 1.
 */
#include "play/shot/ball/BallScale.h"

#include <algorithm>

#include "play/world/camera/GameCamera.h"

void BallScale::LateUpdate() {
  const GameCamera* camera = GameCamera::Instance();
  if (!camera || !camera->activeCoverageDef || camera->activeCoverageDef->cameraPos.distance <= 0) return;
  const float depth = camera->gameObject->transform.InverseTransformPoint(gameObject->transform.Position()).z;
  const float scale = std::max(minimumScale * depth / camera->activeCoverageDef->cameraPos.distance, 1.0F);
  gameObject->transform.SetLocalScale(scale * *axisVector);
  if (!adjustHeight) return;
  const float radius = sphere->transform.LocalScale().y / 2;
  // The parent's scale multiplies this offset to (scale - 1) * radius, the amount by which the
  // ball's lower half has grown.
  sphere->transform.SetLocalPosition({0, (scale - 1) * radius / scale, 0});
}
