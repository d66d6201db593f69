#pragma once
#include <array>
#include <bit>

#include "course/CartPath.h"
#include "course/Plan.h"
#include "course/Surface.h"

namespace localserver {

// The ground at a point, used by the ball's physics and by the painter. Each kind of ground is given as the feet to its
// edge, negative inside, so that edges stay sharp when spots are interpolated.
struct Spot {
  float height;  // before bunkers are dug
  float sand, water, green, tee, fairway, path, mown, fescue, weeds, dune, rock, woods, bounds;
  float along, aside;  // position relative to the hole's line

  static Spot Blend(const Spot& a, const Spot& b, float share) {
    using Figures = std::array<float, sizeof(Spot) / sizeof(float)>;
    auto blended = std::bit_cast<Figures>(a);
    const auto other = std::bit_cast<Figures>(b);
    for (std::size_t i = 0; i < blended.size(); ++i) blended[i] += (other[i] - blended[i]) * share;
    return std::bit_cast<Spot>(blended);
  }
};

inline constexpr double kFringeWidth = 5;
inline constexpr double kHeightStep = 0.25;            // of the client's copy of the ground
inline constexpr double kHighest = 254 * kHeightStep;  // nothing on the map lies higher

Surface SurfaceOf(const Spot& spot);

// Works out the land that a plan describes, on the map and up to the horizon.
class Land {
 public:
  explicit Land(const Plan& plan);

  Spot Survey(Vec2 point) const;
  // Slow, but cheaper than laying a hole's whole ground if only a few heights are needed.
  double Height(Vec2 point) const;
  double WaterLevel() const { return waterLevel; }

  // How deep the bunker is at this distance from its edge: a rim, a lip, a face and a floor.
  double Dug(double sand) const {
    if (sand > 7) return 0;
    return 0.5 * SmoothStep(0.9, -0.3, sand) + bunkerDepth * SmoothStep(1, -6, sand) - 0.5 * SmoothStep(7, 1.5, sand);
  }

  // The tree that grows at a spot of the woods.
  Tree TreeAt(Vec2 point, const Spot& spot) const;

 private:
  double Profile(Vec2 point) const;
  double PondLevel() const;
  double Distance(const LinePoint& place) const;
  double FairwayEdge(Vec2 point, const LinePoint& place) const;
  double SeaEdge(Vec2 point) const;
  double WaterEdge(Vec2 point) const;
  double TeeEdge(const Tee& tee, Vec2 point) const;
  double TeesEdge(Vec2 point) const;
  void MarkPlayedGround(Vec2 point, Spot& spot) const;
  void MarkWildGround(Vec2 point, Spot& spot) const;
  double NaturalHeight(Vec2 point, const Spot& spot) const;
  double BuiltHeight(Vec2 point, const Spot& spot) const;

  const Plan& plan;
  const bool isLinks;
  const double bunkerDepth;
  const Vec2 axis;  // from the last tee to the green
  const double waterLevel;
  const CartPath path;
};

}  // namespace localserver
