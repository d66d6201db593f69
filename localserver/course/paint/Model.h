#pragma once
#include <vector>

#include "course/paint/Weather.h"

// Half as large. A hole's models have hundreds of thousands, and filling fresh memory is most of the work.
struct SmallVec3 {
  SmallVec3(Vec3 a = {}) : x(static_cast<float>(a.x)), y(static_cast<float>(a.y)), z(static_cast<float>(a.z)) {}
  operator Vec3() const { return {x, y, z}; }
  float x, y, z;
};

// One stroke of the brush: an oval that always faces the camera.
struct Dab {
  SmallVec3 centre;
  SmallVec3 reach;       // from the centre to one end
  double width;          // half of it
  Color inShade, inSun;  // the light it gives back; sunshine adds the second to the first
};

// A plant, a stone or a building of height 1 with its foot at the origin, lit by the sun of one hole.
struct Model {
  std::vector<Dab> frame;  // trunk and limbs, the widest first
  std::vector<Dab> cores;  // the dark inside of the crown
  // In no order: from afar the first few stand for all, each grown to cover as much as those that are left out.
  std::vector<Dab> leaves;
  bool hasShadow = true;
  double leafSize = 0;  // the radius of a circle as large as the average leaf
  double radius = 0;    // nothing reaches farther from the trunk
};

// Each seed gives another one of the species. Small pictures do with a smaller share of the leaves.
Model GrowModel(Species species, std::uint32_t seed, const Weather& weather, double detail);
