#include "play/world/camera/ApproachCameraPlan.h"

#include <algorithm>
#include <array>

#include "core/util/MathHelper.h"
#include "play/world/camera/HoleViews.h"
#include "play/world/camera/ShotFlight.h"

namespace {
struct ApproachCuts {
  std::optional<float> bounce, resolve;  // before the ball comes down, and while it rolls out
  float scorecard = 0;                   // when it lies still
};

struct ApproachCameraKey {
  const CoverageDef* coverageDef;
  Vector2 linePos;    // camera relative to the pin: x across the line of the shot, y along it (positive beyond the pin)
  float endDistance;  // of the ball at rest, in front of the camera
  bool isAerial, isPinWheel;
};

struct ApproachShot {
  const HoleViews& hole;
  Vector3 start, bounce, rest;

  float Length() const { return MathHelper::GetDistanceXZ(start, hole.pinPosition); }
};

// Returns null unless the camera is near the line of the shot, looks along it, and shows both the pin and the ball at
// rest.
std::optional<ApproachCameraKey> RateForApproach(const CoverageDef& view, const ApproachShot& shot) {
  const Vector3 &pin = shot.hole.pinPosition, camera = view.cameraPos.EnginePosition();
  const Vector2 linePos = ViewMath::LineCoordinates(view, pin, ViewMath::DirectionXZ(shot.start, pin));
  const float height = camera.y - pin.y;
  const bool isAerial = height > 20 && !view.HasTag("noAerial");

  if (std::abs((shot.rest.y - shot.bounce.y) / 2 - camera.y) < 3) return {};
  if (std::abs(linePos.x) > 60 || linePos.y > 300) return {};
  if (!isAerial && linePos.y < 3.5f - shot.Length()) return {};  // the camera is behind the player
  const float turn = ViewMath::TurnFrom(MathHelper::GetHeading(shot.start, pin), view);
  if (turn >= 30 && turn <= 150) return {};
  if (!view.IsWorldPositionInImage(pin)) return {};
  if (!isAerial && std::abs(view.GetNormalizedImagePosition(pin).x - 0.5f) > 0.1666f) return {};
  const Vector3 end = view.GetNormalizedImagePosition(shot.rest);
  if (end.z <= 0 || end.y < 0 || end.y > 0.92f || end.x <= 0.03f || end.x >= 0.97f) return {};

  return ApproachCameraKey{&view, linePos, end.z, isAerial, glm::length(linePos) < 16 && height < 5};
}

// Sorted by distance from the pin in steps of 15 feet, and within a step by distance from the line.
std::vector<ApproachCameraKey> GetApproachCameraKeys(const ApproachShot& shot) {
  std::vector<ApproachCameraKey> keys;
  for (const CoverageDef& view : shot.hole.coverageDefs) {
    if (!shot.hole.IsUsable(view)) continue;
    if (const auto key = RateForApproach(view, shot)) keys.push_back(*key);
  }
  std::ranges::sort(keys, {}, [](const ApproachCameraKey& key) {
    return std::pair(std::floor(std::abs(key.linePos.y) / 15), std::abs(key.linePos.x));
  });
  return keys;
}

struct ApproachCameraRoles {
  std::optional<ApproachCameraKey> aerialReverse, aerialForward, pinReverse, pinForward;
};

// A cut between the two sides of the pin mustn't make the ball much larger or smaller, so the farther side is left out.
void DropFarSide(ApproachCameraRoles& roles) {
  if (!roles.pinForward || !roles.pinReverse) return;
  const float forward = roles.pinForward->endDistance, reverse = roles.pinReverse->endDistance;
  if (std::abs(forward - reverse) <= 50) return;
  const float share = 2 * forward / (forward + reverse);
  if (share > 1.25f) roles.pinForward.reset();
  if (share < 0.75f) roles.pinReverse.reset();
}

ApproachCameraRoles GetApproachCameraRoles(const ApproachShot& shot) {
  ApproachCameraRoles roles;
  for (const ApproachCameraKey& key : GetApproachCameraKeys(shot)) {
    if (key.linePos.y == 0 || !key.coverageDef->IsWorldPositionInImage(shot.bounce)) continue;
    const bool isReverse = key.linePos.y > 0;
    auto& role = key.isAerial ? (isReverse ? roles.aerialReverse : roles.aerialForward)
                              : (isReverse ? roles.pinReverse : roles.pinForward);
    if (role) continue;
    if (isReverse && !key.isAerial) {
      const bool isTooClose = key.isPinWheel && shot.Length() >= 150;
      if (isTooClose || shot.hole.IsOccludedByTerrain(*key.coverageDef, shot.rest)) continue;
    }
    role = key;
  }
  DropFarSide(roles);
  return roles;
}

using ApproachCameraRole = std::optional<ApproachCameraKey> ApproachCameraRoles::*;
using ApproachCameraSequence = std::array<ApproachCameraRole, 3>;  // bounce, resolve, scorecard

// In order of preference: the first sequence for which all views and times exist is used.
constexpr auto approachCameraSequences = [] {
  constexpr ApproachCameraRole aerialReverse = &ApproachCameraRoles::aerialReverse,
                               aerialForward = &ApproachCameraRoles::aerialForward,
                               pinReverse = &ApproachCameraRoles::pinReverse,
                               pinForward = &ApproachCameraRoles::pinForward, skip = nullptr;
  return std::to_array<ApproachCameraSequence>({
      {aerialReverse, pinForward, skip},
      {aerialForward, pinReverse, skip},
      {pinReverse, skip, aerialForward},
      {aerialReverse, skip, pinForward},
      {aerialForward, skip, pinReverse},
      {skip, pinReverse, aerialForward},
      {skip, aerialReverse, pinForward},
      {skip, aerialForward, pinReverse},
      {aerialReverse, skip, skip},
      {aerialForward, skip, skip},
      {pinReverse, skip, skip},
      {skip, pinReverse, skip},
      {skip, aerialReverse, skip},
      {skip, aerialForward, skip},
      {skip, skip, aerialReverse},
      {skip, skip, aerialForward},
      {skip, skip, pinReverse},
      {skip, skip, pinForward},
  });
}();

// Returns null if one of the cuts has no time or no view.
std::optional<CameraChanges> ChangesOf(const ApproachCameraSequence& sequence, const ApproachCameraRoles& roles,
                                       const ApproachCuts& cuts) {
  const std::array<std::optional<float>, 3> times{cuts.bounce, cuts.resolve, cuts.scorecard};
  CameraChanges changes;
  for (std::size_t part = 0; part < sequence.size(); ++part) {
    if (!sequence[part]) continue;
    const auto& key = roles.*sequence[part];
    if (!key || !times[part]) return {};
    changes.push_back({*times[part], *key->coverageDef});
  }
  return changes;
}

ApproachCuts GetApproachCameraChangeTimes(const ShotFlight::Times& flight) {
  ApproachCuts cuts{.scorecard = flight.duration};
  const float earliest = 1, beforeLanding = flight.bounce - 1.5f;
  if (beforeLanding >= earliest) {
    const bool apexFits = flight.apex >= earliest && flight.apex <= beforeLanding;
    cuts.bounce = apexFits ? flight.apex : (earliest + beforeLanding) / 2;
  }
  const float afterLanding = flight.bounce + 1, latest = flight.duration - 1;
  if (afterLanding <= latest) cuts.resolve = std::lerp(afterLanding, latest, 0.3f);
  return cuts;
}

}  // namespace

CameraChanges ApproachCameraPlan::GetApproachCameraChanges(const HoleViews& hole, const ShotFlight& flight) {
  const ShotFlight::Times times = flight.GetTimes();
  const ApproachCuts cuts = GetApproachCameraChangeTimes(times);
  const auto roles =
      GetApproachCameraRoles({hole, flight.StartPosition(), flight.PositionAt(times.bounce), flight.FinalPosition()});
  for (const ApproachCameraSequence& sequence : approachCameraSequences) {
    if (auto changes = ChangesOf(sequence, roles, cuts)) return std::move(*changes);
  }
  return {};
}
