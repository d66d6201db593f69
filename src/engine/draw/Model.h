#pragma once
#include <string>
#include <string_view>

#include "engine/draw/Mesh.h"

// An object as model files hold it: Wavefront text (.obj), y up. Each `o` in a file begins another one, each `usemtl`
// a part with the material of that name.
struct Model {
  std::string name;
  MeshData mesh;
  std::vector<std::string> materials;  // one for each part

  static std::vector<Model> Read(std::string_view text);  // none when it is damaged
};
