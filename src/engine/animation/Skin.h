#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "engine/object/Transform.h"

// How a shape hangs on bones that are found by their names.
struct Skin {
  struct Bone {
    std::string name;
    Matrix4 bindPose{1};  // from the shape to the bone, as they stood when the shape was made
  };
  struct Hold {  // of one corner: up to four bones, and how much it follows each
    std::array<std::uint16_t, 4> bones{};
    std::array<float, 4> shares{};
  };
  std::vector<Bone> bones;
  std::vector<Hold> holds;  // one for each position of the mesh, or none
};
