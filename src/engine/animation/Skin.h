#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "engine/object/Transform.h"

// Attaches the vertices of a mesh to named bones.
struct Skin {
  struct Bone {
    std::string name;
    Matrix4 bindPose{1};  // from mesh space to bone space, in the rest pose
  };
  struct Hold {  // up to four bones that move one vertex, with their weights
    std::array<std::uint16_t, 4> bones{};
    std::array<float, 4> shares{};
  };
  std::vector<Bone> bones;
  std::vector<Hold> holds;  // one per vertex, or empty
};
