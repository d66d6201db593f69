#include "play/world/objects/CourseTargets.h"

#include "core/NotBuilt.h"
#include "events/circle/WinnersCircleController.h"
#include "play/shot/ShotScene.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"

Ref<CourseTargets> CourseTargets::CreateForRound() {
  if (GameLogic::IsVelMoraGame()) NotBuilt("venue: the targets of the range");
  if (GameLogic::IsWinnerCircleGame()) {
    return Ref<CourseTargets>(WinnersCircleController::Create(ShotScene::Objects().pin));
  }
  return nullptr;
}
