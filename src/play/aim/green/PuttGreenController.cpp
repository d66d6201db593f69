#include "play/aim/green/PuttGreenController.h"

#include "core/util/MathHelper.h"
#include "play/shot/GamePlayVars.h"
#include "play/shot/ShotParameters.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/course/HoleData.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

void PuttGreenController::BeginShotSetup(const ShotParameters& shot) {
  puttGreen->terrain = GameLogic::Game().activeHoleData->terrain;
  puttGreen->staticFriction = PuttGreen::StaticFriction(GameLogic::Game().GetGreenSpeed());
  puttGreen->Clear();
  SetupPuttGrid(shot);
}

// The model lies straight before the camera, at the height of the ball.
void PuttGreenController::SetupPuttGrid(const ShotParameters& shot) {
  constexpr float maxDepth = 300;
  const Transform& eye = GameCamera::Instance()->gameObject->transform;
  const Vector3 ball = MathHelper::JexToEnginePosition(shot.startPos);
  Transform& frame = gameObject->transform;
  frame.SetPosition({eye.Position().x, ball.y, eye.Position().z});
  frame.SetEulerAngles({0, eye.EulerAngles().y, 0});

  const GamePlayVars::AimGridVars& vars = GamePlayVars::Instance().aimGridVars;
  const auto [area, isCut] =
      PuttArea::Of(frame.InverseTransformPoint(ball), frame.InverseTransformPoint(CameraLogic::GetPinPosition()),
                   float(vars.puttGridMargin), maxDepth);
  puttGreen->SetGridRect(area, float(vars.puttGridSize) * (isCut ? 2.0f : 1.0f), {0, 0});
  puttGreen->UpdateDropBalls();
}

void PuttGreenController::SyncSkybox() {
  const Camera& eye = *GameCamera::Instance()->worldCamera;
  Camera& sky = *puttGreen->skyBoxCamera;
  sky.gameObject->transform.SetPosition(eye.gameObject->transform.Position());
  sky.gameObject->transform.SetRotation(eye.gameObject->transform.Rotation());
  sky.SetProjection(eye.Projection());
}
