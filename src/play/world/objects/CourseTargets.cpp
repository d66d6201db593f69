/*
 * Chooses the round's targets by its mode; the winner's circle takes the pin, so
 * RenderObjectController calls this after it has loaded the pin.
 */
#include "play/world/objects/CourseTargets.h"

#include "events/circle/WinnersCircleController.h"
#include "play/shot/ShotScene.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "venue/scene/VelMoraController.h"

Ref<CourseTargets> CourseTargets::CreateForRound() {
  if (GameLogic::IsVelMoraGame()) return Ref<CourseTargets>(VelMoraController::Create());
  if (GameLogic::IsWinnerCircleGame()) {
    return Ref<CourseTargets>(WinnersCircleController::Create(ShotScene::Objects().pin));
  }
  return nullptr;
}
