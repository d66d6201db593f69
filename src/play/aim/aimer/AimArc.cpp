/*
 * Draws the line from the ball to the aim: an arc for full shots and chips, a strip on the ground
 * for putts. Events do not build the mesh themselves; they mark it dirty, and `LateUpdate`
 * rebuilds it at most once a frame. `BeginShotSetup` supplies the shot and `EndShotSetup` drops
 * it. In between, the arc is shown while the aim panel is pressed, or throughout with advanced
 * putting. Only while active does it listen to the shot.
 */
#include "play/aim/aimer/AimArc.h"

#include <stdexcept>

#include "core/util/MathHelper.h"
#include "engine/draw/Material.h"
#include "engine/draw/Texture.h"
#include "play/aim/aimer/AimGridController.h"
#include "play/aim/aimer/AimLines.h"
#include "play/shot/GamePlayVars.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/world/HoleDef.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/terrain/Terrain.h"
#include "services/ErrorTrackingManager.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"

// Counts as off while the objects or their grid controller do not exist. It is asked anew at each
// use, since the answer may change between events.
static bool IsAdvancedPutting() {
  const RenderObjectController* objects = RenderObjectController::Instance();
  return objects && objects->aimGridController && objects->aimGridController->advancedPutting;
}

void AimArc::Created() {
  renderer = Ref<MeshRenderer>(PartOf<MeshRenderer>(gameObject));
  puttGradient = *standardPuttGradient;
  if (GameCamera* camera = GameCamera::Instance()) camera->onCoverageActivated.Add(this, &AimArc::OnCoverageActivated);
}

void AimArc::Destroyed() {
  Deactivate();
  if (GameCamera* camera = GameCamera::Instance()) camera->onCoverageActivated.RemoveAll(this);
}

void AimArc::BeginShotSetup(const std::shared_ptr<ShotParameters>& shot) {
  Deactivate();  // A change of view between two shots may have activated it without a shot.
  activeShotParameters = shot;
  if (IsAdvancedPutting()) Activate();
}

void AimArc::EndShotSetup() {
  // Must come before the shot is dropped, because it removes the listener through
  // `activeShotParameters`.
  Deactivate();
  activeShotParameters = nullptr;
}

// Normally the line is visible only during the press. With advanced putting it stays, and the
// press only switches the gradient of the putt's strip.
void AimArc::OnAimPanelPressed(bool pressed) {
  if (!IsAdvancedPutting()) return pressed ? Activate() : Deactivate();
  if (!isPuttVisualizationActive) puttGradient = pressed ? *standardPuttGradient : *pivotCameraPuttGradient;
  // Needed because `Activate` returns early if the line is already active.
  MarkDirty();
  Activate();
}

void AimArc::SetIsPuttVisualizationActive(bool active) {
  if (std::exchange(isPuttVisualizationActive, active) == active) return;
  RefreshPuttGradient();
  MarkDirty();
}

// The start of a full shot's arc depends on the camera's view, so a line that stays active has to
// be rebuilt.
void AimArc::OnCoverageActivated(GameCamera*) {
  if (isActive) MarkDirty();
  if (IsAdvancedPutting()) {
    Activate();
  } else {
    Deactivate();
  }
}

void AimArc::OnShotChange(const ShotParameters&, int flags) {
  using Flags = ShotParameters::EventFlags;
  // The club is looked up at once, so that the rebuild in `LateUpdate` uses the new one.
  if (flags & Flags::ClubId) UpdateActiveClubDef();
  if (flags & (Flags::AimPos | Flags::ClubId | Flags::SwingType)) MarkDirty();
}

void AimArc::Activate() {
  // A second call changes nothing, so the listener is added only once for each activation.
  if (std::exchange(isActive, true)) return;
  if (activeShotParameters) activeShotParameters->onUpdate.Add(this, &AimArc::OnShotChange);
  UpdateActiveClubDef();
  RefreshPuttGradient();
  MarkDirty();
}

void AimArc::Deactivate() {
  // Returns early when already inactive, so callers need not check first.
  if (!std::exchange(isActive, false)) return;
  if (activeShotParameters) activeShotParameters->onUpdate.RemoveAll(this);
  renderer->SetEnabled(false);
  RefreshPuttGradient();
  isDirty = false;
}

void AimArc::RefreshPuttGradient() {
  puttGradient = IsAdvancedPutting() ? *pivotCameraPuttGradient : *standardPuttGradient;
  // While the putt visualization is active the strip is built without a gradient.
  if (isPuttVisualizationActive) puttGradient = nullptr;
}

// An unknown club is logged and leaves `activeClubDef` null. `LateUpdate` then draws no new arc,
// but putts still work, as they need no club.
void AimArc::UpdateActiveClubDef() {
  if (!activeShotParameters) {
    ErrorTrackingManager::LeaveBreadcrumb("[AimArc] UpdateActiveClubDef - null shot params, setting null");
    activeClubDef = nullptr;
    return;
  }
  const std::string& clubId = activeShotParameters->clubId;
  activeClubDef = EquipmentDefRepository::Find<ClubDef>(clubId);
  if (!activeClubDef) {
    ErrorTrackingManager::LogHandledException(std::out_of_range("UpdateActiveClubDef - ClubId = " + clubId));
  }
}

void AimArc::LateUpdate() {
  // If the terrain or the club is missing, the line stays dirty and is tried again on the next
  // frame.
  if (!isActive || !isDirty || !activeShotParameters) return;
  const Terrain* terrain = ShotScene::FindTerrain();
  if (!terrain) return;
  if (activeShotParameters->swingType == SwingType::Putt) {
    UpdateMeshPutt(*terrain);
  } else if (activeClubDef) {
    UpdateMeshFull(*terrain);
  }
}

Vector3 AimArc::GetFullStartPos(const Terrain& terrain) const {
  const Vector3 ball = MathHelper::JexToEnginePosition(activeShotParameters->startPos);
  const Vector3 aim = MathHelper::JexToEnginePosition(activeShotParameters->aimPos);

  // The tee's camera for the landing area may stand far to one side, where the true arc would look wrong.
  const TeeDef* tee = CameraLogic::GetActiveTeeDef();
  const GameCamera* camera = GameCamera::Instance();
  if (tee && camera && camera->activeCoverageDef) {
    const CoverageDef& view = *camera->activeCoverageDef;
    // Applies only in the tee's zoom view, and only if the ball is outside the picture.
    if (view.id == tee->zoomCoverageId && !view.IsWorldPositionInImage(ball)) {
      return terrain.GetGroundPoint(
          AimLines::TurnStartToCamera(ball, aim, view.cameraPos.EnginePosition(), tee->zoomArcFix));
    }
  }
  constexpr float clearOfBall = 0.5f;
  const float distance = MathHelper::GetDistanceXZ(ball, aim);
  // Moves the start half a unit from the ball towards the aim, at the ball's height. With the ball
  // at x 0, z 0 and the aim at x 30, z 40, the distance is 50 and the start is x 0.3, z 0.4. If
  // the two points almost coincide there is no direction to divide out, so the ball's position is
  // used.
  return distance > 1e-5f ? ball + Vector3(aim.x - ball.x, 0, aim.z - ball.z) / distance * clearOfBall : ball;
}

void AimArc::UpdateMeshFull(const Terrain& terrain) {
  if (!ErrorTrackingManager::BreadCrumbAssert(bool(renderer->mesh), "UpdateFullMesh", "mesh == null")) return;
  const ShotParameters& shot = *activeShotParameters;
  const Vector3 start = GetFullStartPos(terrain), aim = MathHelper::JexToEnginePosition(shot.aimPos);
  // Engine distances are in feet here: 300 of them are 100 yards.
  const float yards = MathHelper::GetDistanceXZ(start, aim) / 3;

  // A stance of 10 raises the pull by a tenth, and a chip keeps three quarters of it. With a
  // `tweakAim` of 1, a chip in that stance gets 1.1 * 0.75 = 0.825 times the basic pull.
  float pull = AimLines::Pull(yards) * (1 + shot.stance * 0.01f) * activeClubDef->clubParams.tweakAim;
  if (shot.swingType == SwingType::Chip) pull *= 0.75f;
  // An aim at exactly the club's distance still counts as in range.
  const bool isInRange = yards <= ClubLogic::ClubDistance(*activeClubDef, shot.swingType);
  const Ref<Material>& material = isInRange ? *inRangeMaterial : *outOfRangeMaterial;
  material->SetFloat("_Width", lineWidth);
  Show(AimLines::Arc(start, aim, pull, lineWidth), material, {aim - start, pull});
}

void AimArc::UpdateMeshPutt(const Terrain& terrain) {
  const Vector3 ball = MathHelper::JexToEnginePosition(activeShotParameters->startPos);
  const Vector3 aim = MathHelper::JexToEnginePosition(activeShotParameters->aimPos);
  const float range = GamePlayVars::Instance().aimGridVars.puttGradientRange;
  // A putt's line has no arc, so its pull is 0.
  Show(AimLines::PuttStrip(terrain, ball, aim, puttGradient, range), puttMaterial, {aim - ball, 0});
}

// The materials turn the line towards the camera. For that they need its course: the direction, and the arc's pull.
void AimArc::Show(MeshData mesh, const Ref<Material>& material, const Vector4& course) {
  material->SetVector("_Course", course);
  renderer->mesh->Change() = std::move(mesh);
  renderer->materials = {material};
  renderer->SetEnabled(true);
  // Cleared only once the new mesh is in place, so an attempt that gave up earlier is repeated.
  isDirty = false;
}
