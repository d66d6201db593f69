#include "play/world/camera/ShotCameraSelection.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/util/MathHelper.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotResult.h"
#include "play/world/SurfaceDef.h"
#include "play/world/camera/CoverageLoader.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"

static bool IsOfSurfaceClass(std::string_view surfaceId, std::string_view surfaceClass) {
  const auto surface = SurfaceDefRepository::Find(surfaceId);
  return surface && surface->surfaceGameParams.surfaceClass == surfaceClass;
}

ShotCameraSelection ShotCameraSelection::Create(const ShotResult& shotResult, const CoverageDef& avatarCoverageDef) {
  const GameCamera* camera = GameCamera::Instance();
  const CoverageDef& shown = camera && camera->activeCoverageDef ? *camera->activeCoverageDef : avatarCoverageDef;
  ShotCameraSelection selection{HoleViews::OfActiveHole(), shotResult, avatarCoverageDef, shown};
  if (const auto& configured = MobileConfigRepository::Vars().cameraSelectionVars) selection.puttVars = *configured;
  return selection;
}

CameraChanges ShotCameraSelection::GetCameraChanges() const {
  CameraChanges changes = ChooseCameraChanges();
  KeepBallInSight(changes);
  return changes;
}

// However good the cuts are, the player wants to see where the ball has come to rest.
void ShotCameraSelection::KeepBallInSight(CameraChanges& changes) const {
  const CoverageDef& last = changes.empty() ? activeCoverageDef : changes.back().coverageDef;
  const CoverageLoader* shown = changes.empty() ? CoverageLoaderCache::Find(last) : nullptr;
  const bool isBehindTree = shown && shown->HasTreeBefore(FinalPosition());
  if (hole.IsInPlainSight(last, FinalPosition()) && !isBehindTree) return;
  const CoverageDef* better = FindViewOfRest({last});
  if (!better) return;

  const FlightTimes flight = GetFlightTimes();
  const float afterLanding = std::min(flight.bounce + 0.5f, flight.duration);
  if (!changes.empty() && changes.back().time + 1 > afterLanding) changes.pop_back();
  changes.push_back({afterLanding, *better});
}

const CoverageDef* ShotCameraSelection::FindViewOfRest(const std::vector<CoverageDef>& except) const {
  return hole.FindBest([&](const CoverageDef& view) -> std::optional<float> {
    constexpr float farthest = 450;
    const float distance = ViewMath::DistanceXZ(view, FinalPosition());
    const bool isRuledOut = std::ranges::find(except, view) != except.end();
    if (isRuledOut || !hole.IsUsable(view) || distance > farthest) return {};
    return hole.IsInPlainSight(view, FinalPosition()) ? std::optional(distance) : std::nullopt;
  });
}

CameraChanges ShotCameraSelection::ChooseCameraChanges() const {
  constexpr float approachDistance = 120;
  const ShotParameters& shot = *shotResult.shotParameters;
  if (IsOfSurfaceClass(shot.startSurfaceId, "Green")) return GetPuttingCameraChanges();
  const bool isApproach = shot.distanceToPin <= approachDistance ||
                          IsOfSurfaceClass(shotResult.finalSurfaceId, "Green") ||
                          IsOfSurfaceClass(shotResult.finalSurfaceId, "Cup");
  return isApproach ? GetApproachCameraChanges() : GetNormalCameraChanges();
}

Vector3 ShotCameraSelection::StartPosition() const {
  return MathHelper::JexToEnginePosition(shotResult.shotParameters->startPos);
}

Vector3 ShotCameraSelection::FinalPosition() const {
  return MathHelper::JexToEnginePosition(shotResult.trajectory.FinalPosition());
}

Vector3 ShotCameraSelection::PositionAt(float time) const {
  return MathHelper::JexToEnginePosition(shotResult.trajectory.GetPositionAtTime(time));
}

ShotCameraSelection::FlightTimes ShotCameraSelection::GetFlightTimes() const {
  const Trajectory& trajectory = shotResult.trajectory;
  const float bounce = trajectory.GetBounceTime(0);
  return {.apex = trajectory.GetApexTime(bounce), .bounce = bounce, .duration = trajectory.Duration()};
}
