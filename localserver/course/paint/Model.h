#pragma once
#include <vector>

#include "course/paint/Weather.h"

namespace localserver {

// A vector of half the size: a hole's models have hundreds of thousands, and filling memory is most of the work.
struct SmallVec3 {
  SmallVec3(Vec3 a = {}) : x(static_cast<float>(a.x)), y(static_cast<float>(a.y)), z(static_cast<float>(a.z)) {}
  operator Vec3() const { return {x, y, z}; }
  float x, y, z;
};

// One stroke of the brush: an oval that always faces the camera.
struct Dab {
  SmallVec3 centre;
  SmallVec3 reach;       // from the centre to one end
  double width;          // half the width
  Color inShade, inSun;  // reflected light; in the sun the second is added to the first
};

// A plant, a stone or a building of height 1 with its foot at the origin, lit by the sun of one hole.
struct Model {
  std::vector<Dab> frame;  // trunk and limbs, the widest first
  std::vector<Dab> cores;  // the dark inside of the crown
  // In random order: from afar only the first few are drawn, enlarged to cover as much as all of them.
  std::vector<Dab> leaves;
  bool hasShadow = true;
  double leafSize = 0;  // the radius of a circle as large as the average leaf
  double radius = 0;    // nothing reaches farther from the trunk
};

// Each seed gives a different tree of the species. `detail` is the share of the leaves, lower for small pictures.
Model GrowModel(Species species, std::uint32_t seed, const Weather& weather, double detail);

}  // namespace localserver
