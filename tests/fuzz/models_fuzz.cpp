#include <cstdlib>

#include "engine/draw/Model.h"

// Whatever a file says, its numbers lead to something that is there.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const auto expect = [](bool holds) {
    if (!holds) std::abort();
  };
  for (const Model& model : Model::Read({data, size})) {
    const std::size_t corners = model.mesh.positions.size();
    expect(model.materials.size() == model.mesh.parts.size());
    expect(model.mesh.normals.size() == corners);
    expect(model.mesh.coordinates.empty() || model.mesh.coordinates.size() == corners);
    for (const MeshData::Part& part : model.mesh.parts) {
      for (const std::uint32_t index : part.indices) expect(index < corners);
    }
    expect(model.skin.holds.empty() || model.skin.holds.size() == corners);
    for (const Skin::Hold& hold : model.skin.holds) {
      for (const std::uint16_t bone : hold.bones) expect(bone < model.skin.bones.size());
    }
  }
  return 0;
}
