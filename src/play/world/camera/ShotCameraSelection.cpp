/*
 * Decides which plan a shot gets and makes sure that its last view shows the resting ball. The
 * surface under the ball at the start, the distance to the pin and the surface at the end choose
 * between the putt, approach and normal plans. The finished list is then checked, and a closing
 * cut may replace its last entries. An empty list leaves the current view on the screen.
 */
#include "play/world/camera/ShotCameraSelection.h"

#include <algorithm>

#include "play/shot/ShotParameters.h"
#include "play/shot/ShotResult.h"
#include "play/world/SurfaceDef.h"
#include "play/world/camera/ApproachCameraPlan.h"
#include "play/world/camera/CoverageLoader.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/camera/NormalCameraPlan.h"
#include "play/world/camera/PuttCameraPlan.h"

// An unknown surface belongs to no class, so it gives false.
static bool IsOfSurfaceClass(std::string_view surfaceId, std::string_view surfaceClass) {
  const auto surface = SurfaceDefRepository::Find(surfaceId);
  return surface && surface->surfaceGameParams.surfaceClass == surfaceClass;
}

// The result holds references to the shot, the golfer's view and the view on the screen, so the
// cuts must be planned while these stay in place. Without a camera or an active view, the golfer's
// view counts as the one shown.
ShotCameraSelection ShotCameraSelection::Create(const ShotResult& shotResult, const CoverageDef& avatarCoverageDef) {
  const GameCamera* camera = GameCamera::Instance();
  const CoverageDef& shown = camera && camera->activeCoverageDef ? *camera->activeCoverageDef : avatarCoverageDef;
  return {HoleViews::OfActiveHole(), {shotResult}, avatarCoverageDef, shown};
}

CameraChanges ShotCameraSelection::GetCameraChanges() const {
  CameraChanges changes = ChooseCameraChanges();
  KeepBallInSight(changes);
  return changes;
}

// Adds a last cut if the planned ones don't show where the ball comes to rest.
void ShotCameraSelection::KeepBallInSight(CameraChanges& changes) const {
  const CoverageDef& last = changes.empty() ? activeCoverageDef : changes.back().coverageDef;
  // Trees are checked just for a view that stays on the screen, and only if its loader is in the
  // cache.
  const CoverageLoader* shown = changes.empty() ? CoverageLoaderCache::Find(last) : nullptr;
  const bool isBehindTree = shown && shown->HasTreeBefore(flight.FinalPosition());
  if (hole.IsInPlainSight(last, flight.FinalPosition()) && !isBehindTree) return;
  // The view that failed is excluded. If no other shows the ball, the plan stays as it is.
  const CoverageDef* better = FindViewOfRest({last});
  if (!better) return;

  const ShotFlight::Times times = flight.GetTimes();
  const bool isRoll = times.bounce == times.duration;
  // A roll gets its cut a second before the end, other shots half a second after the bounce.
  // Planned cuts less than a second before it, or later, then make way: with a bounce at 6 the cut
  // comes at 6.5, which removes one planned at 7 and keeps one at 3.
  const float cut = isRoll ? std::max(times.duration - 1, 0.0f) : std::min(times.bounce + 0.5f, times.duration);
  while (!changes.empty() && changes.back().time + 1 > cut) changes.pop_back();
  changes.push_back({cut, *better});
}

const CoverageDef* ShotCameraSelection::FindViewOfRest(const std::vector<CoverageDef>& except) const {
  return hole.FindBest([&](const CoverageDef& view) -> std::optional<float> {
    constexpr float farthest = 450;
    const float distance = ViewMath::DistanceXZ(view, flight.FinalPosition());
    const bool isRuledOut = std::ranges::find(except, view) != except.end();
    if (isRuledOut || !hole.IsUsable(view) || distance > farthest) return {};
    return hole.IsInPlainSight(view, flight.FinalPosition()) ? std::optional(distance) : std::nullopt;
  });
}

CameraChanges ShotCameraSelection::ChooseCameraChanges() const {
  constexpr float approachDistance = 120;
  const ShotResult& result = flight.shotResult;
  const ShotParameters& shot = *result.shotParameters;
  // Tested before the distance, because a putt is usually close enough to the pin to pass for an
  // approach.
  if (IsOfSurfaceClass(shot.startSurfaceId, "Green")) {
    return PuttCameraPlan::GetPuttingCameraChanges(hole, flight, {avatarCoverageDef, activeCoverageDef});
  }
  const bool isApproach = shot.distanceToPin <= approachDistance || IsOfSurfaceClass(result.finalSurfaceId, "Green") ||
                          IsOfSurfaceClass(result.finalSurfaceId, "Cup");
  return isApproach ? ApproachCameraPlan::GetApproachCameraChanges(hole, flight)
                    : NormalCameraPlan::GetNormalCameraChanges(hole, flight);
}
