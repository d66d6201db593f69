/*
 * Turns the times and places of a flight into at most two camera cuts. Two windows of time are
 * worked out first, kept apart and clear of the landing, and a random time is drawn from each open
 * one. Separately, the views that show both landing and resting place are sorted, and the best
 * fitting one fills each role. A table of sequences combines the roles, and a sequence is playable
 * if its roles have both a view and a time. No state is kept between calls, but the draws can give
 * the same shot different cuts.
 */
#include "play/world/camera/NormalCameraPlan.h"

#include <algorithm>
#include <array>

#include "engine/data/Random.h"
#include "play/world/camera/HoleViews.h"

namespace {
// A span of seconds since the launch from which a cut is drawn. It is closed once min reaches or
// passes max, so a cut is ruled out by letting the ends meet or cross.
struct CutWindow {
  float min = 0, max = 0;
  bool IsOpen() const { return min < max; }
  float Length() const { return max - min; }
  bool Spans(const CutWindow& other) const { return min <= other.min && max >= other.max; }
};

// Keeps the two cuts at least a second apart by shortening both windows in proportion to their lengths.
void KeepApart(CutWindow& apex, CutWindow& bounce, const CutWindow& landing) {
  // How much the gap between the windows falls short of one second; zero or less means that they
  // are far enough apart.
  const float overlap = apex.max + 1 - bounce.min;
  if (!apex.IsOpen() || !bounce.IsOpen() || overlap <= 0) return;
  // The landing takes no cut, so its length isn't room that the bounce window could give up.
  const float apexRoom = apex.Length(), bounceRoom = bounce.Length() - (bounce.Spans(landing) ? landing.Length() : 0);
  if (overlap > apexRoom + bounceRoom) {
    // Both windows together can't give up enough, so the apex cut is dropped and the bounce window
    // keeps its full length.
    apex = {};
    return;
  }
  // The two shares add up to the overlap. With 0.6 seconds to gain and rooms of 2 and 1, the apex
  // window loses 0.4 and the bounce window 0.2.
  bounce.min += bounceRoom * overlap / (apexRoom + bounceRoom);
  apex.max -= apexRoom * overlap / (apexRoom + bounceRoom);
  // The shares leave out the landing, so a start that has moved into it must jump to its end.
  if (bounce.min >= landing.min) bounce.min = landing.max;
}

std::optional<float> DrawCut(const CutWindow& window) {
  return window.IsOpen() ? std::optional(Random::Range(window.min, window.max)) : std::nullopt;
}

std::optional<float> DrawCutAround(const CutWindow& window, const CutWindow& gap) {
  if (!window.Spans(gap)) return DrawCut(window);
  const float time = Random::Range(window.min, window.max - gap.Length());
  return time < gap.min ? time : time + gap.Length();
}

struct NormalCameraKey {
  const CoverageDef* coverageDef;
  bool isApexVisible, isForward, isReverse;
  float bounceDistance;
  Vector2 offMidline;  // how far the camera is from the landing: x across the hole, y along it
};
using NormalCameraKeys = std::vector<NormalCameraKey>;

// Prefers the camera that is nearer to the landing along the hole, then the one nearer across it.
// An empty answer means that the two are too close to call, which passes the decision on to the
// next criterion.
bool IsBetterOnGround(const NormalCameraKey& a, const NormalCameraKey& b) {
  if (const auto less = ViewMath::IsClearlyLess(a.offMidline.y, b.offMidline.y, 15)) return *less;
  return ViewMath::IsClearlyLess(a.offMidline.x, b.offMidline.x, 15).value_or(a.bounceDistance < b.bounceDistance);
}

// From the air the depth of the landing in the picture counts first, with a much wider tolerance
// than on the ground. The last resort is the same depth compared exactly.
bool IsBetterFromAir(const NormalCameraKey& a, const NormalCameraKey& b) {
  if (const auto less = ViewMath::IsClearlyLess(a.bounceDistance, b.bounceDistance, 150)) return *less;
  return ViewMath::IsClearlyLess(a.offMidline.x, b.offMidline.x, 150).value_or(a.bounceDistance < b.bounceDistance);
}

// With its tolerance the comparison is no strict weak ordering, so std::sort can't be used.
void InsertInOrder(NormalCameraKeys& keys, const NormalCameraKey& key, decltype(IsBetterOnGround) isBetter) {
  // Walks back from the end past the entries that the key beats and stops at the first that it
  // doesn't. Ties therefore keep the order in which the views were added.
  auto place = keys.end();
  while (place != keys.begin() && isBetter(key, *(place - 1))) --place;
  keys.insert(place, key);
}

// The best view for each use, or null if none fits. The pointers refer to elements of
// `hole.coverageDefs`, so these must stay in place while the roles are in use.
struct NormalCameraRoles {
  const CoverageDef *apexAerialForward, *apexAerialReverse, *apexGroundReverse;
  const CoverageDef *bounceAerialForward, *bounceAerialReverse, *bounceGroundForward, *bounceGroundReverse;
};

NormalCameraRoles GetNormalCameraRoles(const HoleViews& hole, const Vector3& apex, const Vector3& bounce,
                                       const Vector3& rest) {
  const auto midline = hole.GetNearestMidlineSegment(bounce);
  NormalCameraKeys aerial, ground;
  for (const CoverageDef& view : hole.coverageDefs) {
    if (!hole.IsUsable(view) || ViewMath::DistanceXZ(view, bounce) > (view.IsAerial() ? 450 : 225)) continue;
    if (!view.IsWorldPositionInImage(bounce) || !view.IsWorldPositionInImage(rest)) continue;
    const float turn = ViewMath::TurnFrom(midline.heading, view);
    // A view turned by 45 to 135 degrees, such as 60, looks across the hole. It is sorted in with
    // the others but fits no role.
    const bool isForward = turn < 45, isReverse = turn > 135;
    const NormalCameraKey key{
        .coverageDef = &view,
        .isApexVisible = view.IsWorldPositionInImage(apex),
        .isForward = isForward,
        .isReverse = isReverse,
        .bounceDistance = view.GetImagePosition(bounce).z,
        .offMidline = glm::abs(ViewMath::LineCoordinates(view, midline.closestPoint, midline.direction))};
    if (view.IsAerial()) {
      InsertInOrder(aerial, key, IsBetterFromAir);
    } else {
      InsertInOrder(ground, key, IsBetterOnGround);
    }
  }

  using Key = const NormalCameraKey&;
  // The keys are sorted with the best first, so the first match is the best one. The sight test
  // comes second and is run just for views that suit the role.
  const auto first = [&](const NormalCameraKeys& keys, const auto& suits) {
    const auto found = std::ranges::find_if(
        keys, [&](Key key) { return std::invoke(suits, key) && hole.IsInPlainSight(*key.coverageDef, rest); });
    return found == keys.end() ? nullptr : found->coverageDef;
  };
  return {.apexAerialForward = first(aerial, [](Key key) { return key.isForward && key.isApexVisible; }),
          .apexAerialReverse = first(aerial, [](Key key) { return key.isReverse && key.isApexVisible; }),
          .apexGroundReverse = first(ground, [](Key key) { return key.isReverse && key.isApexVisible; }),
          .bounceAerialForward = first(aerial, &NormalCameraKey::isForward),
          .bounceAerialReverse = first(aerial, &NormalCameraKey::isReverse),
          .bounceGroundForward = first(ground, &NormalCameraKey::isForward),
          .bounceGroundReverse = first(ground, &NormalCameraKey::isReverse)};
}

struct NormalCameraSequence {
  using Role = const CoverageDef* NormalCameraRoles::*;
  // The lowest priority number wins; the weight counts only among playable sequences of the same
  // priority.
  int priority, weight;
  Role apex, bounce;  // null: no cut there
};

constexpr auto normalCameraSequences = [] {
  using Roles = NormalCameraRoles;
  // The rows must stay sorted by priority, because SelectCameraSequence stops at the first row
  // that ranks behind its choice. Sequences with two cuts come first, then those with a cut at the
  // apex, then those with one at the bounce.
  return std::to_array<NormalCameraSequence>({{0, 45, &Roles::apexGroundReverse, &Roles::bounceGroundForward},
                                              {0, 45, &Roles::apexAerialForward, &Roles::bounceGroundForward},
                                              {0, 10, &Roles::apexAerialForward, &Roles::bounceGroundReverse},
                                              {1, 45, &Roles::apexGroundReverse, nullptr},
                                              {1, 45, &Roles::apexAerialReverse, nullptr},
                                              {1, 10, &Roles::apexAerialForward, nullptr},
                                              {2, 45, nullptr, &Roles::bounceGroundReverse},
                                              {2, 45, nullptr, &Roles::bounceAerialReverse},
                                              {2, 10, nullptr, &Roles::bounceAerialForward}});
}();

// Picks one of the playable sequences of the best priority at random, by weight.
const NormalCameraSequence* SelectCameraSequence(const NormalCameraRoles& roles, const NormalCameraPlan::Cuts& cuts) {
  // A role that is null asks for nothing; any other needs both a drawn time and a view.
  const auto canPlay = [&](NormalCameraSequence::Role role, const std::optional<float>& cut) {
    return !role || (cut && roles.*role);
  };
  const NormalCameraSequence* chosen = nullptr;
  int totalWeight = 0;
  for (const NormalCameraSequence& sequence : normalCameraSequences) {
    if (chosen && sequence.priority > chosen->priority) break;
    if (!canPlay(sequence.apex, cuts.apex) || !canPlay(sequence.bounce, cuts.bounce)) continue;
    totalWeight += sequence.weight;
    // Chooses in one pass: a later row replaces the choice with a chance of its weight in the
    // total so far. Weights of 45, 45 and 10 end up at 45, 45 and 10 percent. This relies on Range
    // leaving out its upper bound, so that the first playable row is sure to be taken.
    if (Random::Range(0, totalWeight) < sequence.weight) chosen = &sequence;
  }
  return chosen;
}
}  // namespace

// An apex at 4 seconds, a bounce at 8 and an end at 12 give windows of 3 to 5 and 7 to 9, and the
// second leaves out the landing from 7.25 to 8.5.
NormalCameraPlan::Cuts NormalCameraPlan::GetNormalCameraChangeTimes(const ShotFlight::Times& flight) {
  const CutWindow landing{flight.bounce - 0.75f, flight.bounce + 0.5f};  // no cut may hide the landing
  const float earliest = 1, latest = flight.duration - 1;

  CutWindow apex{std::max(0.75f * flight.apex, earliest),
                 std::min({landing.min, latest, std::lerp(flight.apex, flight.bounce, 0.25f)})};
  CutWindow bounce{std::max(std::lerp(flight.bounce, flight.apex, 0.25f), earliest),
                   std::min(std::lerp(flight.bounce, flight.duration, 0.25f), latest)};
  // An end that lies within the landing moves to its far side. With an apex at 3, a bounce at 6
  // and an end at 10, the window of 5.25 to 7 becomes 6.5 to 7. If both ends lie within the
  // landing they cross over, which closes the window.
  if (bounce.min >= landing.min && bounce.min < landing.max) bounce.min = landing.max;
  if (bounce.max > landing.min && bounce.max < landing.max) bounce.max = landing.min;
  KeepApart(apex, bounce, landing);

  return {.apex = DrawCut(apex), .bounce = DrawCutAround(bounce, landing)};
}

CameraChanges NormalCameraPlan::GetNormalCameraChanges(const HoleViews& hole, const ShotFlight& flight) {
  const ShotFlight::Times times = flight.GetTimes();
  const Cuts cuts = GetNormalCameraChangeTimes(times);
  const auto roles = GetNormalCameraRoles(hole, flight.PositionAt(times.apex), flight.PositionAt(times.bounce),
                                          flight.FinalPosition());

  CameraChanges changes;
  if (const NormalCameraSequence* sequence = SelectCameraSequence(roles, cuts)) {
    // SelectCameraSequence has checked that the time and the view exist for each role that isn't
    // null, so both can be dereferenced here.
    if (sequence->apex) changes.push_back({*cuts.apex, *(roles.*sequence->apex)});
    if (sequence->bounce) changes.push_back({*cuts.bounce, *(roles.*sequence->bounce)});
  }
  return changes;
}
