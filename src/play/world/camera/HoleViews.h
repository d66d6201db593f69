#pragma once
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "play/world/CoverageDef.h"

class Terrain;

// What the choice of a view needs to know of a hole. It only looks at the hole's data, and is made for one question.
// Here and in the rules that use it, places are in the engine's axes.
struct HoleViews {
  static HoleViews OfActiveHole();  // what is missing of the game leaves a breadcrumb, and stays empty

  std::span<const CoverageDef> coverageDefs;
  std::string pinId;
  Vector3 pinPosition{0};        // on the ground
  std::vector<Vector2> midline;  // from the tee to the pin, in the server's axes
  const Terrain* terrain = nullptr;

  bool IsUsable(const CoverageDef& view) const { return view.isEnabled && view.IsEnabledForPin(pinId); }
  bool IsOccludedByTerrain(const CoverageDef& view, const Vector3& ball) const;  // one in the cup: over its rim
  // In the part of the picture that the map, the board and the controls leave free, with no ground in front of it.
  bool IsInPlainSight(const CoverageDef& view, const Vector3& ball) const;

  // At height 0. A piece of the line that has no length has no direction.
  struct MidlineSegment {
    Vector3 closestPoint{0}, direction{0};
    float heading = 0;
  };
  MidlineSegment GetNearestMidlineSegment(const Vector3& point) const;

  // The view with the smallest key; of equal ones, the first. `rate` answers no key for a view that won't do.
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
inline constexpr float controlsTop = 0.84f;  // of a picture: a ball farther down lies below the controls

// Faults count first, and the score decides between views with as many.
struct Rating {
  int penalty = 0;
  float score = 0;
  auto operator<=>(const Rating&) const = default;
};

// Whether `a` is the smaller one; nothing while they are within the band, and so as good as each other.
std::optional<bool> IsClearlyLess(float a, float b, float band);

bool IsInsidePicture(const Vector3& normalized);              // whatever its depth
Vector3 DirectionXZ(const Vector3& from, const Vector3& to);  // zero when they are one point
float AngleXZ(const Vector3& a, const Vector3& b);            // 0 to 180 between two directions over the ground
float TurnFrom(float heading, const CoverageDef& view);       // 0 to 180 between a heading and where the view looks
float DistanceXZ(const CoverageDef& view, const Vector3& point);
bool IsPinWheel(const CoverageDef& view, const Vector3& pin);  // a low camera right at the pin

// Where the camera stands, seen from a point: x across a direction, y along it.
Vector2 LineCoordinates(const CoverageDef& view, const Vector3& origin, const Vector3& direction);

}  // namespace ViewMath
