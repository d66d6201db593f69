/*
 * Gathers what is needed to choose a view for the active hole and answers geometric questions
 * about its views. `OfActiveHole` takes the data from the running game; the sight tests then
 * combine a view's camera with the terrain, and the midline gives the direction of play near a
 * point. The functions in `ViewMath` keep no state and mostly measure over the ground, ignoring
 * height.
 */
#include "play/world/camera/HoleViews.h"

#include <algorithm>

#include "core/util/MathHelper.h"
#include "engine/draw/Camera.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/course/CourseLogic.h"
#include "play/world/course/HoleData.h"
#include "play/world/terrain/GeometryHelper.h"
#include "play/world/terrain/Terrain.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"

template <class Pointer>
static bool IsThere(const Pointer& pointer, const char* breadcrumb) {
  if (!pointer) ErrorTrackingManager::LeaveBreadcrumb(breadcrumb);
  return pointer != nullptr;
}

// Checks everything required before it fills in the rest, so an early return leaves an empty
// result. The views and the terrain are borrowed from the hole's data and not copied. If the pin
// has no position in the definition, `pinPosition` stays at zero.
HoleViews HoleViews::OfActiveHole() {
  HoleViews hole;
  const auto& game = GameLogic::ActiveGameSession();
  if (!IsThere(game, "Active Game Session is null")) return hole;
  const auto session = game->ActiveHoleSession();
  if (!IsThere(session, "Active Hole Session is null") || !session->holeDef) return hole;
  const auto& player = game->activePlayerGameSession;
  if (!IsThere(player, "Active Player Game Session is null")) return hole;
  if (!IsThere(player->shotParameters, "ShotParameters are null")) return hole;
  hole.terrain = game->activeHoleData ? game->activeHoleData->terrain.get() : nullptr;
  if (!IsThere(hole.terrain, "Terrain is null")) return hole;

  const HoleDef& def = *session->holeDef;
  hole.coverageDefs = game->activeHoleData->coverageDefs;
  hole.pinId = session->pinId;
  hole.midline = def.GetMidlinePoints(CourseLogic::FindActiveTeeCode(), hole.pinId);
  if (const auto* pin = def.FindRenderObjectPosition(hole.pinId)) {
    hole.pinPosition = hole.terrain->GetGroundPoint(pin->EnginePosition());
  }
  return hole;
}

bool HoleViews::IsOccludedByTerrain(const CoverageDef& view, const Vector3& ball) const {
  constexpr float clearance = 0.1f;
  if (!terrain) return false;
  const Vector3 camera = view.cameraPos.EnginePosition();
  // Raises a ball below the ground to the surface, then adds the clearance. A ball at 9.7 in
  // ground of height 10 is tested at 10.1.
  const Vector3 target(ball.x, std::max(ball.y, terrain->GetElevation(ball)) + clearance, ball.z);
  const float distance = glm::distance(camera, target);
  // A camera exactly at the target would cause a division by zero below.
  if (distance == 0) return false;
  const Vector3 direction = (target - camera) / distance;
  Vector3 hit;
  // The stepped heights serve as a quick first test. Without a hit the ball counts as visible, and
  // the slower walk is skipped.
  if (!terrain->GetIntersectionPoint({camera, direction}, hit, distance)) return false;
  // The heights have steps of a quarter foot, which would hide a ball that lies on a gentle slope.
  for (float feet = std::max(glm::distance(camera, hit) - 2, 0.0f); feet < distance; ++feet) {
    const Vector3 point = camera + feet * direction;
    if (point.y < terrain->GetSmoothElevation(point)) return true;
  }
  return false;
}

bool HoleViews::IsInPlainSight(const CoverageDef& view, const Vector3& ball) const {
  constexpr Rect uncovered{{0.24f, 0.14f}, {0.92f, 0.84f}};
  const Vector3 place = view.GetNormalizedImagePosition(ball);
  // The terrain is tested last, because it costs the most and is needed only for a ball in the
  // free part.
  return place.z > 0 && uncovered.Contains(Vector2(place)) && !IsOccludedByTerrain(view, ball);
}

HoleViews::MidlineSegment HoleViews::GetNearestMidlineSegment(const Vector3& point) const {
  // The midline is in the server's axes, so the point is converted for the search and the result
  // converted back.
  const auto nearest =
      GeometryHelper::GetNearestPointOnSegments(Vector2(MathHelper::EngineToJexPosition(point)), midline);
  // Without a nearest point the result is all zeros, so a zero direction can also mean that there
  // is no segment.
  if (!nearest) return {};
  const auto segment = std::size_t(nearest->segment);
  const auto toEngine = [](const Vector2& ground) { return MathHelper::JexToEnginePosition({ground, 0}); };
  const Vector3 from = toEngine(midline[segment]), to = toEngine(midline[segment + 1]);
  return {toEngine(nearest->point), ViewMath::DirectionXZ(from, to), MathHelper::GetHeading(from, to)};
}

namespace ViewMath {

std::optional<bool> IsClearlyLess(float a, float b, float band) {
  // A difference equal to the band still counts as a tie. For 10 and 14, a band of 3 gives true
  // and a band of 4 gives nothing.
  return std::abs(a - b) > band ? std::optional(a < b) : std::nullopt;
}

bool IsInsidePicture(const Vector3& normalized) { return Rect{{0, 0}, {1, 1}}.Contains(Vector2(normalized)); }

Vector3 DirectionXZ(const Vector3& from, const Vector3& to) {
  const float length = MathHelper::GetDistanceXZ(from, to);
  // Almost equal points count as one, since dividing by such a length would give a meaningless
  // direction.
  return length > 1e-5f ? Vector3(to.x - from.x, 0, to.z - from.z) / length : Vector3(0);
}

float AngleXZ(const Vector3& a, const Vector3& b) {
  const float lengths = std::hypot(a.x, a.z) * std::hypot(b.x, b.z);
  if (lengths < 1e-15f) return 0;
  // Rounding can push the cosine slightly past 1, where `acos` would return NaN. A direction
  // without length gives 0 above.
  return glm::degrees(std::acos(std::clamp((a.x * b.x + a.z * b.z) / lengths, -1.0f, 1.0f)));
}

float TurnFrom(float heading, const CoverageDef& view) {
  return std::abs(MathHelper::GetRelativeAngle(heading, view.cameraPos.EulerAngles().y));
}

float DistanceXZ(const CoverageDef& view, const Vector3& point) {
  return MathHelper::GetDistanceXZ(view.cameraPos.EnginePosition(), point);
}

bool IsPinWheel(const CoverageDef& view, const Vector3& pin) {
  // The camera must be less than 16 feet away over the ground and less than 5 feet above the pin;
  // one below the pin also passes.
  return DistanceXZ(view, pin) < 16 && view.cameraPos.EnginePosition().y - pin.y < 5;
}

Vector2 LineCoordinates(const CoverageDef& view, const Vector3& origin, const Vector3& direction) {
  const Vector3 offset = view.cameraPos.EnginePosition() - origin;
  // `direction` must have length 1 for the results to be in feet. With direction (0, 0, 1) and a
  // camera 3 further in x and 40 in z, the result is (3, 40).
  return {direction.z * offset.x - direction.x * offset.z, direction.x * offset.x + direction.z * offset.z};
}

}  // namespace ViewMath
