/*
 * Moves the shadow after the ball in each late update, and to the origin while the ball or the
 * terrain is missing.
 */
#include "play/shot/ball/BallShadow.h"

#include "play/shot/ball/BallScale.h"
#include "play/world/terrain/Terrain.h"

void BallShadow::Created() { PartOf<BallScale>(gameObject); }

void BallShadow::LateUpdate() {
  if (!ball || !terrain) return gameObject->transform.SetPosition(Vector3(0));
  const Vector3 place = ball->transform.Position();
  gameObject->transform.SetPosition(mode == Mode::Rolling ? place + *rollingOffset : terrain->GetGroundPoint(place));
}
