#include "play/aim/aimer/AimGridController.h"

#include <algorithm>

#include "core/util/MathHelper.h"
#include "play/aim/aimer/AimGrid.h"
#include "play/shot/GamePlayVars.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/world/SurfaceDef.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/terrain/Terrain.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameLogic.h"
#include "state/options/OptionsLogic.h"

namespace {
// Feet: how far from the pin a putt gets its grid, and how far from the green the other grids have faded away.
constexpr float maxPuttGridDistance = 150, maxOffGreenDistance = 30;
constexpr float trainingHeightRange = 0.25F;  // feet; the training green is nearly flat
constexpr float pipSteps = 30;                // configured speeds are per thirtieth of a second

const GamePlayVars::AimGridVars& GridVars() { return GamePlayVars::Instance().aimGridVars; }

const Transform& Eye() { return Used(GameCamera::Instance())->gameObject->transform; }

float DistanceToGreen(const Vector3& point, float most) {
  const Terrain* terrain = ShotScene::FindTerrain();
  if (!terrain) return most;
  return terrain->IsOnGreen(point) ? 0 : terrain->GetDistanceToGreen(terrain->GetGroundPoint(point), most);
}

bool CanSeeApproach(const ShotParameters& shot) {
  const GameCamera* camera = GameCamera::Instance();
  const bool isAerial = camera && camera->activeCoverageDef && camera->activeCoverageDef->IsAerial();
  return isAerial || shot.distanceToPin / 3 <= float(GridVars().approachGridGroundShotThreshold);
}
}  // namespace

AimGridController::GridMode AimGridController::GetGridMode(const ShotParameters* shot) {
  if (!shot || !GameLogic::HasGameSession() || !shot->isAimGridEnabled) return GridMode::None;
  const auto lie = SurfaceDefRepository::Find(shot->startSurfaceId);
  const bool isOnGreen = lie && lie->surfaceGameParams.surfaceClass == "Green";
  const SwingType swing = shot->swingType;

  if (swing == SwingType::Putt && (shot->distanceToPin <= maxPuttGridDistance || isOnGreen)) return GridMode::Putt;
  if (!OptionsLogic::Options().approachGridEnabled.Get()) return GridMode::None;
  if (swing == SwingType::Chip || swing == SwingType::Flop || swing == SwingType::Pitch) return GridMode::Chip;
  if (isOnGreen || !CanSeeApproach(*shot)) return GridMode::None;
  const float offGreen = DistanceToGreen(MathHelper::JexToEnginePosition(shot->aimPos), maxOffGreenDistance);
  return offGreen < maxOffGreenDistance ? GridMode::Approach : GridMode::None;
}

void AimGridController::Created() {
  aimGrid = Ref<AimGrid>(PartOf<AimGrid>(gameObject));
  // Smoothed, because the steps between the terrain's pixels would send dots uphill.
  aimGrid->heightFunc = [](const Vector3& point) {
    const Terrain* terrain = ShotScene::FindTerrain();
    return terrain ? terrain->GetSmoothElevation(point) : 0;
  };
  OptionsLogic::OnPuttGridDotChange->Add(this, &AimGridController::OnPuttGridDotChange);
}

void AimGridController::Destroyed() {
  if (!shotParameters) ErrorTrackingManager::LeaveBreadcrumb("AimGridController::OnDestroy (shotparameters == null)");
  Unsubscribe();
}

void AimGridController::BeginShotSetup(const std::shared_ptr<ShotParameters>& shot) {
  if (!shot) return ErrorTrackingManager::LeaveBreadcrumb("AimGridController::BeginShotSetup (s == null)");
  Unsubscribe();
  shotParameters = shot;
  usingExpandedSize = isAimActive = false;
  shot->onUpdate.Add(this, &AimGridController::OnShotChange);
  Used(GameCamera::Instance())->onCoverageActivated.Add(this, &AimGridController::OnCoverageActivated);
  OptionsLogic::OnApproachGridChange->Add(this, [this](bool) { RefreshGridMode(); });
  SetupGrid();
}

void AimGridController::EndShotSetup() {
  if (!shotParameters) {
    ErrorTrackingManager::LeaveBreadcrumb("AimGridController::EndShotSetup (shotparameters == null)");
  }
  Unsubscribe();
  currentGridMode = GridMode::None;
  UpdateGridAlpha();
}

void AimGridController::Unsubscribe() {
  if (const auto shot = std::exchange(shotParameters, nullptr)) shot->onUpdate.RemoveAll(this);
  if (GameCamera* camera = GameCamera::Instance()) camera->onCoverageActivated.RemoveAll(this);
  OptionsLogic::OnApproachGridChange->RemoveAll(this);
}

void AimGridController::OnShotChange(const ShotParameters&, int flags) {
  using Flags = ShotParameters::EventFlags;
  if (GameLogic::IsInAdvancedPuttingView() || !(flags & (Flags::AimPos | Flags::SwingType))) return;
  if (RefreshGridMode() || !(flags & Flags::AimPos)) return;
  if (currentGridMode == GridMode::Approach) UpdateApproachGrid();
  if (currentGridMode == GridMode::Chip || (currentGridMode == GridMode::Putt && isAimActive)) FollowAim();
}

void AimGridController::OnAimState(bool isActive) {
  if (GameLogic::IsInAdvancedPuttingView()) return;
  isAimActive = isActive;
  if (currentGridMode == GridMode::Putt) {
    if (isActive) {
      SetupPuttDragGrid();
    } else {
      SetupPuttGrid();
    }
  } else if (isActive && currentGridMode != GridMode::None) {
    aimGrid->MovePipsToCenter();
    if (currentGridMode == GridMode::Approach) UpdateApproachGrid();
  }
  UpdateGridAlpha();
}

void AimGridController::OnCoverageActivated(GameCamera* camera) {
  ErrorTrackingManager::LeaveBreadcrumb("AimGridController::OnCoverageActivated " + camera->activeCoverageDef->id);
  if (GameLogic::IsInAdvancedPuttingView()) return;
  switch (currentGridMode) {
    case GridMode::Chip: return FollowAim();
    case GridMode::Putt: return SetupPuttGrid();
    case GridMode::None:
    case GridMode::Approach: usingExpandedSize = false; return SetupGrid();
  }
}

void AimGridController::OnPuttGridDotChange(OptionsLogic::GridDotSpeed speed) {
  if (speed == OptionsLogic::GridDotSpeed::Classic) isAimActive = true;
  SetupGrid();
}

void AimGridController::SetForAdvancedView(bool isAdvancedView) {
  aimGrid->BrightenGrid(isAdvancedView);
  SetupGrid();
  HidePips(isAdvancedView);
}

void AimGridController::HidePips(bool hide) { aimGrid->SetPipsVisible(!hide); }

void AimGridController::TogglePipDirection() {
  using enum AimGrid::PipDirection;
  aimGrid->SetPipDirection(aimGrid->CurrentPipDirection() == LeftRight ? UpDown : LeftRight);
}

bool AimGridController::RefreshGridMode() {
  if (GetGridMode(shotParameters.get()) == currentGridMode) return false;
  SetupGrid();
  return true;
}

void AimGridController::SetupGrid() {
  currentGridMode = GetGridMode(shotParameters.get());
  switch (currentGridMode) {
    case GridMode::None: return UpdateGridAlpha();
    case GridMode::Chip: return SetupChipGrid();
    case GridMode::Putt: return SetupPuttGrid();
    case GridMode::Approach: return SetupApproachGrid();
  }
}

// The aim lies in the middle of a cell.
void AimGridController::SetSquare(int margin, int cellSize) {
  aimGrid->SetGridRect(Rect().Grown(float(margin)), float(cellSize), Vector2(float(cellSize) / 2));
}

void AimGridController::SetPlainLook(float pipSpeed) {
  aimGrid->heightRange = GameLogic::IsTraining() ? trainingHeightRange : GridVars().puttGradientRange;
  aimGrid->relativeObject = nullptr;
  aimGrid->pipPace = {.speed = pipSpeed};
  gameObject->transform.SetLocalScale(Vector3(1));
  aimGrid->SetPipsVisible(true);
}

void AimGridController::SetPuttLook() {
  aimGrid->isPuttingGrid = true;
  aimGrid->SetAlpha(1);
  SetPlainLook(GridVars().puttGridSpeed * pipSteps * (OptionsLogic::IsStandardGridMode() ? 1.0f : 2.0f));
}

void AimGridController::SetupChipGrid() {
  const auto& vars = GridVars();
  SetSquare(vars.chipGridMargin, vars.chipGridSize);
  SetPlainLook(vars.approachGridSpeed * pipSteps / float(std::max(vars.chipGridSize, 1)));
  FollowAim();
}

void AimGridController::SetupApproachGrid() {
  const auto& vars = GridVars();
  UpdateExpandedSize();
  const int cellSize = vars.approachGridSize * (usingExpandedSize ? 3 : 1);
  SetSquare(vars.approachGridMargin * (usingExpandedSize ? 2 : 1), cellSize);
  aimGrid->heightRange = vars.puttGradientRange;
  aimGrid->relativeObject = Used(RenderObjectController::Instance())->pin;
  aimGrid->pipPace = {.speed = vars.approachGridSpeed * pipSteps / float(std::max(cellSize, 1)),
                      .smallSlopeThreshold = vars.approachSmallPipSlopeThreshold,
                      .smallSlopeSpeedFactor = vars.approachSmallPipSlopeSpeedFactor};
  const bool isScaled = usingExpandedSize && vars.approachGridScaleFactor > 0;
  gameObject->transform.SetLocalScale(Vector3(isScaled ? vars.approachGridScaleFactor : 1));
  UpdateApproachGrid();
}

// Lays the grid along the camera's view, from just in front of the camera.
void AimGridController::SetupPuttGrid() {
  if (!ErrorTrackingManager::BreadCrumbAssert(shotParameters != nullptr, "SetupPuttGrid", "s is null")) return;
  const Vector3 ball = MathHelper::JexToEnginePosition(shotParameters->startPos), camera = Eye().Position();
  Transform& frame = gameObject->transform;
  frame.SetPosition({camera.x, ball.y, camera.z});
  frame.SetEulerAngles({0, Eye().EulerAngles().y, 0});
  SetPuttLook();

  const auto putt =
      PuttArea::Of(frame.InverseTransformPoint(ball), frame.InverseTransformPoint(CameraLogic::GetPinPosition()),
                   float(GridVars().puttGridMargin), maxPuttGridDistance);
  aimGrid->SetGridRect(putt.area, float(GridVars().puttGridSize * (putt.isCut ? 2 : 1)), {0, 0});
  aimGrid->UpdateMesh();
}

void AimGridController::SetupPuttDragGrid() {
  SetSquare(GridVars().puttGridMargin, GridVars().puttGridSize);
  SetPuttLook();
  FollowAim();
}

Vector3 AimGridController::AimPosition() const { return MathHelper::JexToEnginePosition(shotParameters->aimPos); }

void AimGridController::FollowAim() {
  gameObject->transform.SetEulerAngles({0, Eye().EulerAngles().y, 0});
  gameObject->transform.SetPosition(AimPosition());
  aimGrid->UpdateMesh();
  UpdateGridAlpha();
}

void AimGridController::UpdateApproachGrid() {
  UpdateExpandedSize();
  FollowAim();
  UpdateApproachPips();
}

void AimGridController::UpdateExpandedSize() {
  const float yards = glm::distance(Eye().Position(), AimPosition()) / 3;
  if (yards >= float(GridVars().approachExpandedDistance)) usingExpandedSize = true;
}

// Hides dots that are far from the camera, as they would only flicker. For short shots near the green they stay.
void AimGridController::UpdateApproachPips() {
  if (!usingExpandedSize) return HidePips(false);
  const auto& vars = GridVars();
  if (vars.approachExpandedDistance <= 0) return;
  // `approachExpandedDistance` is in feet here, but in yards in `UpdateExpandedSize`.
  const bool isFar = glm::distance(Eye().Position(), AimPosition()) > float(vars.approachExpandedDistance);
  const bool isShortShot = shotParameters->distanceToPin / 3 <= float(vars.approachAvatarDistance);
  const bool staysForShortShot =
      isShortShot && DistanceToGreen(AimPosition(), 1000) <= float(vars.approachOffGreenDistance);
  HidePips(isFar && !staysForShortShot);
}

void AimGridController::UpdateGridAlpha() {
  if (currentGridMode == GridMode::Putt) return aimGrid->SetAlpha(1);
  if (currentGridMode == GridMode::None || !isAimActive) return aimGrid->SetAlpha(0);
  const float offGreen = DistanceToGreen(gameObject->transform.Position(), maxOffGreenDistance);
  aimGrid->SetAlpha(1 - std::clamp(offGreen / maxOffGreenDistance, 0.0f, 1.0f));
}
