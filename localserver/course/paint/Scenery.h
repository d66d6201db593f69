#pragma once
#include <map>
#include <vector>

#include "course/Hole.h"
#include "course/paint/Model.h"

namespace localserver {

// A model at its place.
struct Upright {
  const Model* model;
  Vec3 foot;
  double height;
  Color tint;
  double shadeUpTo = 0;      // the share of its height that lies in the shadow of others
  bool isUnderfoot = false;  // drawn without depth, like grass, so that it never hides the ball or the golfer's feet
};

// All that the pictures of a hole have in common: the land up to the horizon, what stands on it, and its shadows.
class Scenery {
 public:
  static constexpr int kWidthOfFullDetail = 1300;

  // Smaller pictures get less detail.
  Scenery(const Hole& hole, int pictureWidth);
  Scenery(const Scenery&) = delete;

  double Height(Vec2 point) const {
    const double far = FarShare(point);
    if (far <= 0) return hole.Height(point);
    return far >= 1 ? farHeights.At(point) : Mix(hole.Height(point), farHeights.At(point), far);
  }
  Spot SpotAt(Vec2 point) const;
  Vec2 Slope(Vec2 point, const Spot& spot) const;       // feet up for each foot along x and y
  double Sunshine(Vec3 point, const Spot& spot) const;  // on the ground, from 0 to 1

  const Hole& hole;
  const Weather weather;
  std::vector<Upright> standing;
  double ceiling = 0;  // no ground lies higher

 private:
  // 0 or less on the map, and 1 or more beyond its margin. In between, the hole's detailed ground blends into the
  // coarse one.
  double FarShare(Vec2 point) const {
    return std::max(std::max(-point.x, point.x - hole.size.x), std::max(-point.y, point.y - hole.size.y)) /
           Hole::kMargin;
  }

  void Place(const Tree& tree);
  void PlantFarWoods();
  void PlantUndergrowth();
  void SetStakes();
  void CastShadows();
  Vec2 UnderSun(Vec3 point) const;  // where its shadow would fall at height 0

  const double detail;  // 1 at most
  std::map<std::pair<Species, int>, Model> models;
  Field<Spot> farSpots;
  Field<float> farHeights;
  Field<float> shadows;  // for each ray of the sun, the height at which it is stopped
};

}  // namespace localserver
