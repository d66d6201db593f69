#pragma once
#include <array>
#include <string>
#include <string_view>

#include "engine/draw/Mesh.h"

// How a shape hangs on bones that are found by their names.
struct Skin {
  struct Bone {
    std::string name, parent;
    Vector3 position{0};  // at rest, in the model; only skeletons say it
  };
  struct Hold {  // of one corner: up to four bones, and how much it follows each
    std::array<std::uint16_t, 4> bones{};
    std::array<float, 4> shares{};
  };
  std::vector<Bone> bones;
  std::vector<Hold> holds;  // one for each position of the mesh, or none
};

// An object as model files hold it: Wavefront text (.obj), y up. Each `o` in a file begins another one, each `usemtl`
// a part with the material of that name. Two kinds of lines are our own: `bone NAME [PARENT X Y Z]` names the next
// bone, and `hold 1 0.75 2 0.25` after a `v` says which bones hold it, counted from 1.
struct Model {
  std::string name;
  MeshData mesh;
  std::vector<std::string> materials;  // one for each part
  Skin skin;

  static std::vector<Model> Read(std::string_view text);  // none when it is damaged
};
