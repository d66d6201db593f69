#pragma once
#include <mutex>
#include <vector>

#include "course/Field.h"
#include "course/Land.h"

namespace localserver {

// A hole of a course: its plan from the sample data and the ground computed from it. The ground is computed when it is
// first needed, so a hole is cheap if only its par is of interest.
class Hole : public Plan {
 public:
  explicit Hole(const pugi::xml_node& node);

  static constexpr double kMargin = 60;  // the ground is known this far beyond the map

  const Land land{*this};
  std::vector<Tree> trees;  // those on the map

  double Height(Vec2 point) const {
    const Relief relief = Ground().relief.At(point);
    return relief.height - land.Dug(relief.sand);
  }
  Vec3 Normal(Vec2 point) const;
  Spot SpotAt(Vec2 point) const { return Ground().spots.At(point); }
  Surface SurfaceAt(Vec2 point) const { return SurfaceOf(SpotAt(point)); }
  double DistanceOutside(Surface surface, Vec2 point) const;  // of water, sand, a tee, the fairway or the green
  bool IsInside(Vec2 point) const;
  Vec3 PlaceOf(const Tee& tee) const;
  void LayGround() const;  // only once
  bool HasGround() const { return isLaid.load(std::memory_order_acquire); }

 private:
  // The two values of a spot that determine its height. They are stored separately because tracing rays needs nothing
  // else.
  struct Relief {
    float height, sand;
    static Relief Blend(Relief a, Relief b, float share) {
      return {a.height + (b.height - a.height) * share, a.sand + (b.sand - a.sand) * share};
    }
  };
  struct Fields {
    Field<Spot> spots;
    Field<Relief> relief;
  };

  const Fields& Ground() const {
    if (!HasGround()) LayGround();
    return ground;
  }
  void PlantTrees();

  mutable std::once_flag laying;
  mutable std::atomic<bool> isLaid = false;
  mutable Fields ground;
};

}  // namespace localserver
