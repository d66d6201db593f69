#pragma once
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "play/world/CoverageDef.h"

class Terrain;

// The hole data for choosing a view, valid only while the hole is active. Here and in the rules that use it, positions
// are in the engine's axes.
struct HoleViews {
  static HoleViews OfActiveHole();  // members stay empty if the game lacks their data

  std::span<const CoverageDef> coverageDefs;
  std::string pinId;
  Vector3 pinPosition{0};        // on the ground
  std::vector<Vector2> midline;  // from the tee to the pin, in the server's axes
  const Terrain* terrain = nullptr;

  bool IsUsable(const CoverageDef& view) const { return view.isEnabled && view.IsEnabledForPin(pinId); }
  bool IsOccludedByTerrain(const CoverageDef& view, const Vector3& ball) const;  // tests a ball in the cup at its rim
  // Whether the ball is in the part of the picture that the map, the board and the controls leave free, with no ground
  // in front of it.
  bool IsInPlainSight(const CoverageDef& view, const Vector3& ball) const;

  // At height 0. `direction` is zero if the segment has no length.
  struct MidlineSegment {
    Vector3 closestPoint{0}, direction{0};
    float heading = 0;
  };
  MidlineSegment GetNearestMidlineSegment(const Vector3& point) const;

  // Returns the view with the smallest key, or the first of several. `rate` returns an empty key for an unsuitable
  // view.
  template <class Rate>
  const CoverageDef* FindBest(const Rate& rate) const {
    const CoverageDef* best = nullptr;
    decltype(rate(*best)) bestKey;
    for (const CoverageDef& view : coverageDefs) {
      const auto key = rate(view);
      if (!key || (bestKey && !(*key < *bestKey))) continue;
      best = &view;
      bestKey = key;
    }
    return best;
  }
};

// Measures that the rules share. Angles are degrees.
namespace ViewMath {
// Lower is better. The score only decides between equal penalties.
struct Rating {
  int penalty = 0;
  float score = 0;
  auto operator<=>(const Rating&) const = default;
};

// Whether `a` is smaller than `b`; empty if they differ by no more than `band`.
std::optional<bool> IsClearlyLess(float a, float b, float band);

bool IsInsidePicture(const Vector3& normalized);              // ignores the depth
Vector3 DirectionXZ(const Vector3& from, const Vector3& to);  // zero if both are the same point
float AngleXZ(const Vector3& a, const Vector3& b);            // 0 to 180 between two directions over the ground
float TurnFrom(float heading, const CoverageDef& view);       // 0 to 180 between a heading and where the view looks
float DistanceXZ(const CoverageDef& view, const Vector3& point);
bool IsPinWheel(const CoverageDef& view, const Vector3& pin);  // a low camera right at the pin

// The camera's position relative to `origin`: x across `direction`, y along it.
Vector2 LineCoordinates(const CoverageDef& view, const Vector3& origin, const Vector3& direction);

}  // namespace ViewMath
